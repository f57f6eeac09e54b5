import {useHeader} from '@/common/header/useHeader';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {DayOffForm} from '@/common/leave/DayOffForm';
import {DeleteLeaveButton} from '@/common/leave/DeleteLeaveButton';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {SharedRoutes} from '@/store/navigation/routes';

/** Changes a day of leave that a manager has assigned. The header's button deletes it. */
export const EditDayOff = () => {
  const params = useScreenParams(SharedRoutes.EDIT_DAY_OFF);
  const dayOff = useTypedSelector(getDayOffList)[params.dayOff.id] ?? params.dayOff;
  const close = useCloseForm();
  useHeader({right: <DeleteLeaveButton dayOff={dayOff} onDeleted={close} />});
  return <DayOffForm userId={dayOff.userId} dateKey={dayOff.date} dayOff={dayOff} onDone={close} />;
};
