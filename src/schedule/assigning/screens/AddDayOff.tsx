import {useState} from 'react';
import {useHeader} from '@/common/header/useHeader';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {DayOffForm} from '@/common/leave/DayOffForm';
import {dayDateDisplay, momentFromDateKey} from '@/core/dates';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {UserPickerField} from '../components/UserPickerField';

/** Assigns leave on a day to a person who is chosen on this screen. */
export const AddDayOff = () => {
  const {dateKey} = useScreenParams(ScheduleRoutes.ADD_DAY_OFF);
  useHeader({title: dayDateDisplay(momentFromDateKey(dateKey))});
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
