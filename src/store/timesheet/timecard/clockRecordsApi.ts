import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {clockRecordsSchema} from '@/model/clockRecord';
import {shiftSlotSchema} from '@/model/shiftSlot';

export const clockRecordsApi = {
  /** Gives the record and its slot. Of the clock records those count that the slot holds. */
  override: async (body: object) => {
    const {data} = await api.post<{ShiftSlot: object}>('/clock-records/override', body);
    return {...normalise(data, clockRecordsSchema), ...normalise(data.ShiftSlot, shiftSlotSchema)};
  },
};
