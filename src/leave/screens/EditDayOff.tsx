import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {useDispatch} from 'react-redux';
import {useCloseForm} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {DayOffForm} from '@/common/leave/DayOffForm';
import {useLeaveLock} from '@/common/leave/useLeaveLock';
import type {DayOff} from '@/model/leave';
import {deleteDayOff} from '@/store/leave/dayOffOperations';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import type {Dispatch} from '@/store/storeAccess';

/** A day of leave that a manager has given. The header's button takes it back. */
export const EditDayOff = () => {
  const dispatch = useDispatch<Dispatch>();
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<{edit: {dayOff: DayOff}}, 'edit'>>();
  const dayOff = useTypedSelector(getDayOffList)[params.dayOff.id] ?? params.dayOff;
  const close = useCloseForm();
  const {unlessLocked} = useLeaveLock(dayOff.date);

  const remove = async () => {
    if (await dispatch(deleteDayOff(dayOff))) close();
  };
  const handleDeleteDayOff = useEffectEvent(unlessLocked(() => void remove()));
  useEffect(() => navigation.setParams({handleDeleteDayOff: () => handleDeleteDayOff()} as never), [navigation]);

  return <DayOffForm userId={dayOff.userId} dateKey={dayOff.date} dayOff={dayOff} onDone={close} />;
};
