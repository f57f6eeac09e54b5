import {useDispatch} from 'react-redux';
import {DeleteButton} from '@/common/header/DeleteButton';
import {useHeader} from '@/common/header/useHeader';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {DayOffForm} from '@/common/leave/DayOffForm';
import {useLeaveLock} from '@/common/leave/useLeaveLock';
import {deleteDayOff} from '@/store/leave/dayOffOperations';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {SharedRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';

/** Changes a day of leave that a manager has assigned. The header's button deletes it. */
export const EditDayOff = () => {
  const dispatch = useDispatch<Dispatch>();
  const params = useScreenParams(SharedRoutes.EDIT_DAY_OFF);
  const dayOff = useTypedSelector(getDayOffList)[params.dayOff.id] ?? params.dayOff;
  const close = useCloseForm();
  const {unlessLocked} = useLeaveLock(dayOff.date);

  const remove = async () => {
    if (await dispatch(deleteDayOff(dayOff))) close();
  };
  useHeader({right: <DeleteButton icon="trash-2" onPress={unlessLocked(() => void remove())} />});

  return <DayOffForm userId={dayOff.userId} dateKey={dayOff.date} dayOff={dayOff} onDone={close} />;
};
