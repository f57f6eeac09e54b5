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
/** Picks the fields that the service takes: a form may hold more. */
const fieldsOf = (dayOff: DayOffFields) => Object.fromEntries(SENT.map(name => [name, dayOff[name]]));

export const dayOffsApi = {
  /** Lists the leave days of the named people, or of everybody when nobody is named. */
  list: async (params: AskedDayOffs) => {
    // several user ids are sent as userIds=…&userIds=…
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
      /** The slots that the person was taken off. */
      unassignedShiftSlots: data.unassignedShiftSlots && normalise(data.unassignedShiftSlots, [shiftSlotSchema]),
    };
  },
  update: async (id: string, changes: DayOffFields) =>
    normalise((await api.put(`/dayOffs/${id}`, fieldsOf(changes), {repeatable: true})).data, dayOffsSchema),
  destroy: (id: string) => api.remove(`/dayOffs/${id}`),
};
