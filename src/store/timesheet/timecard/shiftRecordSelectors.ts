import {createSelector} from 'reselect';
import {keyBy} from '@/core/values';
import type {ShiftRecord} from '@/model/shiftRecord';
import type {RootState} from '@/store/rootReducer';
import {sltClockRecords} from './clockRecordSelectors';

const none: Partial<ShiftRecord> = {};

const getShiftRecordsState = ({entities}: RootState) => entities.shiftRecords;
export const getShiftRecords = (state: RootState) => getShiftRecordsState(state).list;
export const sltShiftRecordById = (state: RootState, {shiftRecordId}: {shiftRecordId: string}): Partial<ShiftRecord> =>
  getShiftRecords(state)[shiftRecordId] ?? none;
export const sltShiftRecordsKeyedByShiftSlotId = createSelector([getShiftRecords], records =>
  keyBy(Object.values(records), ({shiftSlotId}) => shiftSlotId),
);

type OfSlot = {shiftSlotId: string};
export const getShiftRecordOfShiftSlot = (state: RootState, {shiftSlotId}: OfSlot) =>
  sltShiftRecordsKeyedByShiftSlotId(state)[shiftSlotId];
const clockRecordOf = (field: 'clockInId' | 'clockOutId') => (state: RootState, slot: OfSlot) =>
  sltClockRecords(state)[getShiftRecordOfShiftSlot(state, slot)?.[field] ?? ''] ?? null;
/** A slot's shift record with its clock records in place of the ids. */
export const getSRecClockRecBySRoleId = createSelector(
  [getShiftRecordOfShiftSlot, clockRecordOf('clockInId'), clockRecordOf('clockOutId')],
  (record, ClockInRecord, ClockOutRecord) => record && {...record, ClockInRecord, ClockOutRecord},
);
/** The shift records that were made of clock requests when a manager attached these to a slot. */
export const sltShiftRecordsForApprovedClockRequests = createSelector([getShiftRecords], records =>
  Object.values(records).filter(({ClockInRecord: record}) =>
    Boolean(record && typeof record === 'object' && record.clockRequestId && record.shiftSlotId),
  ),
);
