import {createAsyncAction, createMetaAsyncAction, createUpperCaseAsyncAction, type Asker} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
import {TaggableModels, type SpecialTag, type TaggableModel} from '@/model/specialTag';

/** What a manager corrects on a timecard. Times are ISO texts in UTC. */
export interface TimecardOverride {
  shiftSlotId: string;
  shiftRecordId: string;
  startTimeOverride?: string;
  startOverrideChanged: boolean;
  endTimeOverride?: string;
  endOverrideChanged: boolean;
  breakDuration?: number | string;
  breakDurationReset: boolean;
  breakDurationChanged: boolean;
  specialTagIds: readonly string[];
  specialTagsChanged: boolean;
  note?: string;
  noteChanged: boolean;
}

/** The timecard's values before the correction, for analytics. */
interface InitialTimecard {
  initialStartTime?: string;
  initialEndTime?: string;
  initialBreakDuration?: string;
}
export const overrideShiftTimecard = createAsyncAction<TimecardOverride, Entities, unknown, InitialTimecard & Asker>(
  'Override Shift Timecard',
);
export const acknowledgeShiftsFamily = createMetaAsyncAction<void, Entities>(
  'ACKNOWLEDGE_SHIFTS_REQUEST',
  'ACKNOWLEDGE_SHIFTS_SUCCESS',
  'ACKNOWLEDGE_SHIFT_FAILURE',
);
/** @public */ export const breakClockIn = createUpperCaseAsyncAction<void, Entities>('BREAK_CLOCK_IN');
/** @public */ export const breakClockOut = createUpperCaseAsyncAction<void, Entities>('BREAK_CLOCK_OUT');
export const overrideBreakDuration = createMetaAsyncAction<void, Entities>(
  'UPDATE_BREAK_DURATION_REQ',
  'UPDATE_BREAK_DURATION_SUCCESS',
  'UPDATE_BREAK_DURATION_FAILURE',
);
export const fetchWorkHour = createUpperCaseAsyncAction<void, Entities>('FETCH_WORKHOUR');
export const fetchOrgWorkMoreRequests = createAsyncAction<
  {startDate: DateKey; endDate: DateKey; userId?: string},
  Entities
>('Fetch Org Work More Requests');

export const fetchSpecialTags = createAsyncAction<void, readonly SpecialTag[]>('Fetch Special Tags');
/** The tags of single records, by the record's id. */
export const fetchSpecialTagsForOverrideTS = createAsyncAction<
  {taggableModel: TaggableModel; taggableIds: readonly string[]},
  Readonly<Record<string, readonly SpecialTag[]>>
>('Fetch Special Tags For Override Timesheet');
/** Asks for the tags of one attendance. */
export const askForTagsOf = (shiftRecordId: string) =>
  fetchSpecialTagsForOverrideTS.request({taggableModel: TaggableModels.SHIFT_RECORD, taggableIds: [shiftRecordId]});
