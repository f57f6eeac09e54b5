import {useRoute, type RouteProp} from '@react-navigation/native';
import {useState} from 'react';
import {useCloseForm} from '@/common/hooks/navigation';
import {DayOffForm} from '@/common/leave/DayOffForm';
import type {DateKey} from '@/core/dates';
import {UserPickerField} from '../components/UserPickerField';

/** Gives leave on a day to somebody who is chosen here. */
export const AddDayOff = () => {
  const {dateKey} = useRoute<RouteProp<{add: {dateKey: DateKey}}, 'add'>>().params;
  const [userId, setUserId] = useState('');
  return (
    <DayOffForm
      userId={userId}
      dateKey={dateKey}
      onDone={useCloseForm()}
      head={<UserPickerField userId={userId} dateKey={dateKey} onChange={setUserId} />}
    />
  );
};
