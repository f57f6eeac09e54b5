import {useTranslation} from 'react-i18next';
import {EMPTY_IMAGES, EmptyState} from '../../../common/EmptyState';
import type {DateKey} from '../../../core/dates';
import {useTypedSelector} from '../../../core/storeAccess';
import {getUserDayDayOffs} from '../../../leave/state/dayOffs';
import {makeOrgMomenttz} from '../../../store/selectors/orgTime';
import {OffAndLeaveList} from '../../../timesheet/components/timecard/OffAndLeaveList';

interface LeaveFormProps {
  dateKey: DateKey;
  /** Missing while somebody is still to be chosen. */
  userId?: string;
}

/** A person's leave on one day, as the schedule's screens hold it. The form that gives and changes leave belongs here. */
export const LeaveForm = ({dateKey, userId = ''}: LeaveFormProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const dayOffs = useTypedSelector(state => getUserDayDayOffs(state, {userId, dateKey}));
  return dayOffs.length ? (
    <OffAndLeaveList dayOffs={dayOffs} userId={userId} shiftStart={momenttz(dateKey).toISOString()} />
  ) : (
    <EmptyState source={EMPTY_IMAGES.CALENDAR} subtitle={t('There is nothing here yet')} />
  );
};
