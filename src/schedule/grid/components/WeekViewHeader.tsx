import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {IconButton} from '@/common/buttons/IconButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getDateKey, mondayOf} from '@/core/dates';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltThisWeek} from '@/store/profile/orgTime';
import {setCurrentWeek} from '@/store/schedule/grid/schedule';
import {sltScheduleWeek} from '@/store/schedule/grid/viewedWeek';
import {headerIcon, SectionHeader, ViewSettingIcon} from '../../components/SectionHeader';

export const WeekViewHeader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {start, end} = useTypedSelector(sltScheduleWeek);
  const thisWeek = useTypedSelector(sltThisWeek).startDate;
  const pickWeek = () =>
    dispatch(
      showModalAction(ModalTypes.SCHEDULE_WEEK_PICKER_MODAL, {
        startDate: getDateKey(start),
        endDate: getDateKey(end),
        onDatesChange: day => {
          const monday = mondayOf(getDateKey(day));
          // whoever has turned back to the present week sees the next one once that has begun
          dispatch(setCurrentWeek(monday, monday !== thisWeek));
        },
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
