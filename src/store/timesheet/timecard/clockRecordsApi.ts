import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {clockRecordsSchema} from '@/model/clockRecord';
import {shiftSlotSchema} from '@/model/shiftSlot';

export const clockRecordsApi = {
  /** Returns the record and its slot. If the slot holds clock records too, only those count. */
  override: async (body: object) => {
    const {data} = await api.post<{ShiftSlot: object}>('/clock-records/override', body);
    return {...normalise(data, clockRecordsSchema), ...normalise(data.ShiftSlot, shiftSlotSchema)};
  },
};
