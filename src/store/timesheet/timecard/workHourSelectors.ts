import {createSelector} from 'reselect';
import {groupBy} from '@/core/values';
import type {RootState} from '@/store/rootReducer';

const getWorkHoursList = ({entities}: RootState) => entities.workHours.list;
const sltWorkHoursByWorkable = createSelector([getWorkHoursList], list =>
  groupBy(Object.values(list), ({workableId}) => workableId),
);
/** How the hours of a shift record were worked out. */
export const getWorkHourForShiftRecord = (state: RootState, {shiftRecordId}: {shiftRecordId?: string}) =>
  sltWorkHoursByWorkable(state)[shiftRecordId ?? '']?.[0];
