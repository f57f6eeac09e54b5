import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getDateKey} from '@/core/dates';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltScheduleWeek, viewWeekOf} from '@/store/schedule/grid/viewedWeek';
import type {Dispatch} from '@/store/storeAccess';
import {headerIcon, SectionHeader, ViewSettingIcon} from '../../components/SectionHeader';

export const WeekViewHeader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {start, end} = useTypedSelector(sltScheduleWeek);
  const pickWeek = () =>
    dispatch(
      showModalAction(ModalTypes.SCHEDULE_WEEK_PICKER_MODAL, {
        startDate: getDateKey(start),
        endDate: getDateKey(end),
        onDatesChange: day => dispatch(viewWeekOf(getDateKey(day))),
      }),
    );
  return (
    <SectionHeader>
      <IconButton name="calendar" iconStyle={headerIcon} accessibilityLabel={t('Select Week')} onPress={pickWeek} />
      <ViewSettingIcon />
      <IconButton
        name="more-vertical"
        iconStyle={headerIcon}
        accessibilityLabel={t('More Actions')}
        onPress={() => dispatch(showModalAction(ModalTypes.SCHEDULE_MORE_ACTION_MODAL))}
      />
    </SectionHeader>
  );
};
