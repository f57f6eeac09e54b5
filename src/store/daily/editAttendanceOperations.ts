import {messageOf} from '@/core/apiError';
import {getDateKey} from '@/core/dates';
import {makeOnce} from '@/core/makeOnce';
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
import {isPending, sltPendingOwnEARbyShiftRecordId} from './editAttendanceSelectors';

export const submitEditAttendanceRequest = thunkOf(
  submitEditAttendanceRequestFamily,
  ({shiftSlotId, ...edit}, getState) =>
    makeOnce(`attendance ${shiftSlotId}`, {
      fields: edit,
      isOnly: true,
      make: () => editAttendanceApi.submit({shiftSlotId, ...edit}),
      find: async () => {
        const {timeStart} = sltShiftSlotById(getState(), {shiftSlotId});
        const day = getDateKey(makeOrgMomenttz(getState())(timeStart));
        const requests = Object.values(await editAttendanceApi.list({startDate: day, endDate: day}));
        const record = getShiftRecordOfShiftSlot(getState(), {shiftSlotId});
        return requests.find(request => isPending(request) && request.shiftRecordId === record?.id);
      },
      change: async arrived => arrived && editAttendanceApi.update({id: arrived.id, payload: edit}),
    }),
  messageOf,
);
export const updatePendingEAR = thunkOf(updatePendingEARFamily, editAttendanceApi.update, messageOf);
export const fetchEars = thunkOf(fetchEarsFamily, editAttendanceApi.list, messageOf);

/**
 * Requests other times for a shift's record, or changes the request that is still pending. Resolves to whether the
 * service has taken it.
 */
export const requestEdit =
  (shiftSlotId: string, edit: AttendanceEdit) => async (dispatch: Dispatch, getState: GetState) => {
    const {id: shiftRecordId = ''} = getShiftRecordOfShiftSlot(getState(), {shiftSlotId}) ?? {};
    const pending = sltPendingOwnEARbyShiftRecordId(getState(), {shiftRecordId});
    const outcome = pending
      ? await dispatch(updatePendingEAR({id: pending.id, payload: edit}))
      : await dispatch(submitEditAttendanceRequest({shiftSlotId, ...edit}));
    return outcome.meta.requestStatus === 'fulfilled';
  };
