import {useRoute, type RouteProp} from '@react-navigation/native';
import type {DateKey} from '@/core/dates';
import {ExistingShiftList} from '../components/ExistingShiftList';

/** Chooses the shift for which somebody of another section is wanted. */
export const AssignSupportStaff = () => {
  const {dateKey} = useRoute<RouteProp<{assign: {dateKey: DateKey}}, 'assign'>>().params;
  return <ExistingShiftList isSupportStaff dateKey={dateKey} userId="" />;
};
