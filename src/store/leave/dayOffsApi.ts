import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {dayOffsSchema, dayOffWithAdjustmentSchema} from '@/model/leave';
import {shiftSlotSchema} from '@/model/shiftSlot';
import type {AskedDayOffs, DayOffFields} from './actions';

const SENT = [
  'typeId',
  'dayType',
  'reason',
  'hours',
  'date',
  'dayOffAdjustmentBalanceId',
  'ignoreClashingShiftSlots',
  'unassignClashingShiftSlots',
] as const;
/** A form may hold more. */
const fieldsOf = (dayOff: DayOffFields) => Object.fromEntries(SENT.map(name => [name, dayOff[name]]));

export const dayOffsApi = {
  /** Everybody's, unless people are named. */
  list: async (params: AskedDayOffs) => {
    // several values of one key repeat the key
    const options = {params, paramsSerializer: {indexes: null}};
    return normalise((await api.get('/dayOffs', options)).data, [dayOffWithAdjustmentSchema]);
  },
  create: async (dayOff: DayOffFields & {userId: string}) => {
    const {data} = await api.post<{dayOff: object; unassignedShiftSlots?: readonly object[] | null}>('/dayOffs', {
      ...fieldsOf(dayOff),
      userId: dayOff.userId,
    });
    return {
      created: normalise(data.dayOff, dayOffsSchema),
      /** The slots that the person has lost to the leave. */
      unassignedShiftSlots: data.unassignedShiftSlots && normalise(data.unassignedShiftSlots, [shiftSlotSchema]),
    };
  },
  update: async (id: string, changes: DayOffFields) =>
    normalise((await api.put(`/dayOffs/${id}`, fieldsOf(changes), {repeatable: true})).data, dayOffsSchema),
  destroy: async (id: string) => void (await api.delete(`/dayOffs/${id}`)),
};
