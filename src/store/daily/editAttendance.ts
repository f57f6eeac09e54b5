import {messageOf} from '@/core/apiError';
import {thunkOf} from '@/store/thunkOf';
import {fetchEarsFamily, submitEditAttendanceRequestFamily, updatePendingEARFamily} from './editAttendanceActions';
import {editAttendanceApi} from './editAttendanceApi';

export const submitEditAttendanceRequest = thunkOf(
  submitEditAttendanceRequestFamily,
  editAttendanceApi.submit,
  messageOf,
);
export const updatePendingEAR = thunkOf(updatePendingEARFamily, editAttendanceApi.update, messageOf);
export const fetchEars = thunkOf(fetchEarsFamily, editAttendanceApi.list, messageOf);
