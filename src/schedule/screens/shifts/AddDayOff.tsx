import {useRoute, type RouteProp} from '@react-navigation/native';
import type {DateKey} from '../../../core/dates';
import {LeaveForm} from '../../components/shifts/LeaveForm';

/** Gives leave on a day to somebody who is chosen here. */
export const AddDayOff = () => {
  const {dateKey} = useRoute<RouteProp<{add: {dateKey: DateKey}}, 'add'>>().params;
  return <LeaveForm dateKey={dateKey} />;
};
