// The notices on a timecard, above and below its times.
import {useTranslation} from 'react-i18next';
import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {sltIsWorkMoreRequestEnabled} from '@/store/profile/organisationDetailSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltRoundingBreakdown} from '@/store/timesheet/timecard/rounding';

interface Styled {
  style?: StyleProp<ViewStyle>;
}

export const PendingEditAttendanceRequestCard = () => {
  const {t} = useTranslation();
  const mayApprove = useTypedSelector(sltIsManagerOrOwner);
  const text = t('Pending approval for edit attendance request.');
  return (
    <BaseTipCard
      type={TipCardType.INFO}
      text={mayApprove ? `${text} ${t('Please approve on the web version.')}` : text}
    />
  );
};

export const RoundedTimeclockTipCard = ({style}: Styled) => {
  const {t} = useTranslation();
  return <BaseTipCard type={TipCardType.INFO} text={t('Timeclock is automatically rounded')} style={style} />;
};

export const WorkMoreApprovalDisabledTipCard = ({style}: Styled) => {
  const {t} = useTranslation();
  return useTypedSelector(sltIsWorkMoreRequestEnabled) ? null : (
    <BaseTipCard
      type={TipCardType.INFO}
      text={t(
        'Work More Approval in Settings has been switched off, hence pending work more requests are no longer actionable.',
      )}
      style={style}
    />
  );
};

/** Opens the explanation of the rounded times. */
export const RoundingBreakdown = ({shiftRecordId}: {shiftRecordId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const roundingBreakdowns = useTypedCachedSelector(sltRoundingBreakdown, {shiftRecordId});
  return (
    <Touchable
      onPress={() => void dispatch(showModal(ModalTypes.TIMESHEET_ROUNDING_BREAKDOWN_MODAL, {roundingBreakdowns}))}
      style={styles.row}
    >
      <Text style={styles.title}>{t('Rounding Breakdown')}</Text>
      <Text>{t('View detail')}</Text>
      <Icon name="chevron-right" size={20} color={theme.color.gray2} />
    </Touchable>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: 2,
    borderColor: color.gray4,
    gap: spacing.micro,
  },
  title: {
    flex: 1,
    textTransform: 'uppercase',
    fontFamily: fontFamily.bold,
    fontSize: fontSizes.milli,
    color: color.gray1,
  },
});
