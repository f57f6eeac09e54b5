import {messageOf} from '@/core/apiError';
import {getDateKey} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {thunkOf} from '@/store/thunkOf';
import {getShiftRecordOfShiftSlot} from '@/store/timesheet/timecard/shiftRecordSelectors';
import {
  fetchEarsFamily,
  submitEditAttendanceRequestFamily,
  updatePendingEARFamily,
  type AttendanceEdit,
} from './editAttendanceActions';
import {editAttendanceApi} from './editAttendanceApi';
import {sltPendingOwnEARbyShiftRecordId} from './editAttendanceSelectors';

export const submitEditAttendanceRequest = thunkOf(
  submitEditAttendanceRequestFamily,
  editAttendanceApi.submit,
  messageOf,
);
export const updatePendingEAR = thunkOf(updatePendingEARFamily, editAttendanceApi.update, messageOf);
export const fetchEars = thunkOf(fetchEarsFamily, editAttendanceApi.list, messageOf);

/**
 * Requests other times for a shift's record, or changes the request that is still pending. Resolves to whether the
 * service has taken it. After a failure the first request may have arrived all the same. It is then looked up, so that
 * it is changed and not made twice.
 */
export const requestEdit =
  (shiftSlotId: string, edit: AttendanceEdit, hasFailed: boolean) => async (dispatch: Dispatch, getState: GetState) => {
    if (hasFailed) {
      const {timeStart} = sltShiftSlotById(getState(), {shiftSlotId});
      const day = getDateKey(makeOrgMomenttz(getState())(timeStart));
      const answer = await dispatch(fetchEars({startDate: day, endDate: day}));
      if (!fetchEars.fulfilled.match(answer)) return false;
    }
    const {id: shiftRecordId = ''} = getShiftRecordOfShiftSlot(getState(), {shiftSlotId}) ?? {};
    const pending = sltPendingOwnEARbyShiftRecordId(getState(), {shiftRecordId});
    const outcome = pending
      ? await dispatch(updatePendingEAR({id: pending.id, payload: edit}))
      : await dispatch(submitEditAttendanceRequest({shiftSlotId, ...edit}));
    return outcome.meta.requestStatus === 'fulfilled';
  };
