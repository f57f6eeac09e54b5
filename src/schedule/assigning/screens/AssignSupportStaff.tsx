import {useScreenParams} from '@/common/hooks/navigation';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {ExistingShiftList} from '../components/ExistingShiftList';

/** Chooses the shift for which a person of another section is needed. */
export const AssignSupportStaff = () => {
  const {dateKey} = useScreenParams(ScheduleRoutes.ASSIGN_SUPPORT_STAFF);
  return <ExistingShiftList isSupportStaff dateKey={dateKey} userId="" />;
};
