import type {TFunction} from 'i18next';
import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {dateDisplay} from '@/core/dates';
import {EngagementRewardRedemptionSettings} from '@/model/reward';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {
  sltEngagementRewardRedemptionProbationPeriod,
  sltEngagementRewardRedemptionSettings,
} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';

const noJoinDateModal = (t: TFunction) => ({
  title: t('Unable to redeem reward due to missing data.'),
  subtitle: t(
    'You are currently unable to use your coins to redeem rewards due to missing Join Date in your profile. Please contact your Manager to fill in Join Date to your profile and try again later.',
  ),
});

const withinProbationPeriodModal = (t: TFunction, probationPeriod: number, end: Moment) => ({
  title: t('You can redeem the coins from {{date}} only.', {date: dateDisplay(end)}),
  subtitle: t(
    'You are required to complete a probation period of {{probationPeriod}} {{months}} before you can redeem your coins.',
    {probationPeriod, months: probationPeriod > 1 ? 'months' : 'month'},
  ),
});

/**
 * Returns a function that calls `goOn` if the user may spend coins now, and otherwise tells why not. Some organisations
 * allow it only after a probation.
 */
export const useRedemptionRule = (goOn: () => void) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const setting = useTypedSelector(sltEngagementRewardRedemptionSettings);
  const probationPeriod = useTypedSelector(sltEngagementRewardRedemptionProbationPeriod) ?? 0;
  const joinDate = useTypedSelector(sltOwnOrgUserDetail)?.joinDate;

  const refuse = (notice: {title: string; subtitle: string}) =>
    dispatch(
      showModalAction(ModalTypes.TEXT_MODAL, {
        ...notice,
        titleStyle: {fontFamily: theme.fontFamily.bold},
        buttonText: t('Okay, got it!'),
      }),
    );
  return () => {
    if (setting !== EngagementRewardRedemptionSettings.AFTER_PROBATION) return goOn();
    if (!joinDate) return refuse(noJoinDateModal(t));
    const end = momenttz(joinDate).add(probationPeriod, 'months');
    return momenttz().isBefore(end) ? refuse(withinProbationPeriodModal(t, probationPeriod, end)) : goOn();
  };
};
