import {createSelector} from 'reselect';
import {by, groupBy} from '@/core/values';
import {WorkMoreRequestStatuses, type WorkMoreRequest} from '@/model/workMoreRequest';
import type {RootState} from '@/store/rootReducer';

const unknown: Partial<WorkMoreRequest> = {};
const none: readonly WorkMoreRequest[] = [];

const isPending = ({status}: WorkMoreRequest) => status === WorkMoreRequestStatuses.PENDING;

const sltWorkMoreRequestState = ({entities}: RootState) => entities.workMoreRequests;
const sltWorkMoreRequestList = (state: RootState) => sltWorkMoreRequestState(state).list;
export const sltWorkMoreRequestById = (state: RootState, {workMoreRequestId}: {workMoreRequestId: string}) =>
  sltWorkMoreRequestList(state)[workMoreRequestId] ?? unknown;
export const sltPendingWorkMoreRequests = createSelector([sltWorkMoreRequestList], list =>
  Object.fromEntries(Object.entries(list).filter(([, request]) => isPending(request))),
);
const sltWorkMoreRequestsGroupedByShiftRecord = createSelector([sltWorkMoreRequestList], list =>
  groupBy(Object.values(list), ({shiftRecordId}) => shiftRecordId),
);

/** A slot has no shift record before somebody clocks in. */
type OfRecord = {shiftRecordId?: string | null};
export const sltWorkMoreRequestByShiftRecordId = (state: RootState, {shiftRecordId}: OfRecord) =>
  sltWorkMoreRequestsGroupedByShiftRecord(state)[shiftRecordId ?? ''] ?? none;
export const sltPendingWorkMoreRequestByShiftRecordId = (state: RootState, properties: OfRecord) =>
  sltWorkMoreRequestByShiftRecordId(state, properties).find(isPending);
/** Whether the newest request can no longer be decided. */
export const sltHasInvalidatedWorkMoreRequestByShiftRecordId = (state: RootState, properties: OfRecord) => {
  const oldestFirst = [...sltWorkMoreRequestByShiftRecordId(state, properties)].sort(
    by((request: WorkMoreRequest) => request.createdAt),
  );
  return oldestFirst.at(-1)?.status === WorkMoreRequestStatuses.OUTDATED;
};
