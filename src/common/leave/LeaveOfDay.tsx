import type {DateKey} from '@/core/dates';
import {getUserDayDayOffs} from '@/store/leave/dayOffSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useCloseForm} from '../hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {DayOffForm} from './DayOffForm';
import {OffAndLeaveList} from './OffAndLeaveList';

/** A person's leave on one day: a list when there are several, otherwise the form. */
export const LeaveOfDay = ({userId, dateKey}: {userId: string; dateKey: DateKey}) => {
  const close = useCloseForm();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const dayOffs = useTypedCachedSelector(getUserDayDayOffs, {userId, dateKey});
  const [dayOff, ...others] = dayOffs;
  return others.length ? (
    <OffAndLeaveList dayOffs={dayOffs} userId={userId} shiftStart={momenttz(dateKey).toISOString()} />
  ) : (
    <DayOffForm key={dayOff?.id} userId={userId} dateKey={dateKey} dayOff={dayOff} onDone={close} />
  );
};
