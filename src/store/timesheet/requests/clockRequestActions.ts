import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction, createMetaAsyncAction, createUpperCaseAsyncAction} from '@/core/asyncAction';
import type {Entities, Records} from '@/core/entitySlice';
import type {ClockRequest} from '@/model/clockRequest';

export interface FetchedClockRequests {
  clockRequests: Records<ClockRequest>;
  /** The ids by the day of the clock-in, as "DD/MM/YY" in the organisation's zone. */
  day: Readonly<Record<string, readonly string[]>>;
  /** The ids of stored requests that the answer no longer names, since somebody else has decided or ended them. */
  outdated: readonly string[];
}

/** Three lists come with the same actions. All but the first name theirs in the `meta`. */
const listFamily = (list?: string) =>
  createMetaAsyncAction<void, FetchedClockRequests>(
    'FETCH_CLOCK_REQUESTS_REQUEST',
    'FETCH_CLOCK_REQUESTS_SUCCESS',
    'FETCH_CLOCK_REQUESTS_ERROR',
    list && {list},
  );
/** The user's own for the clock cards. */
export const fetchClockRequestsFamily = listFamily();
/** The user's own for their timesheet. */
export const fetchRequestsOfTimesheet = listFamily('timesheet');
/** Those that the user decides. */
export const fetchRequestsToDecide = listFamily('to decide');
export const fetchClockRequestsRange = createUpperCaseAsyncAction<void, FetchedClockRequests>(
  'FETCH_CLOCK_REQUESTS_RANGE',
);
/** Loads the requests that the timecard of an unscheduled clock-in shows. */
export const listOrgByTimeRange = createAsyncAction<{timeStart: string; timeEnd: string}, Entities>(
  'List Org Clock Requests By Time Range',
);

export const rejectClockRequest = createUpperCaseAsyncAction<void, {rejectedClockRequest: Records<ClockRequest>}>(
  'REJECT_CLOCK_REQUEST',
);
export const approveWithAttachClockRequestFamily = createUpperCaseAsyncAction<
  void,
  {approvedAttachedClockRequest: Records<ClockRequest>}
>('APPROVE_WITH_ATTACH_CLOCK_REQUEST');
export const approveAndCreateClockRequestFamily = createUpperCaseAsyncAction<
  void,
  {approvedCreatedClockRequest: Records<ClockRequest>}
>('APPROVE_AND_CREATE_CLOCK_REQUEST');

export const resetClockRequestCreated = createAction('RESET_CLOCK_REQUEST_CREATED');
