import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {shiftSlotSchema} from '@/model/shiftSlot';
import {shiftSlotWithShiftSchema} from '@/model/week';
import {explainMissing} from './shiftsApi';

/** The fields in which a slot may differ from its shift. Offsets and breaks are in minutes. */
export interface ShiftSlotChanges {
  /** Negative when the slot begins before its shift. */
  startOffset?: number;
  endOffset?: number;
  breakOverride?: number | null;
  /** Null for a break without a fixed time. */
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
  note?: string | null;
  shiftTagIds?: readonly string[];
}

const slot = async (call: Promise<{data: unknown}>) =>
  normalise((await call.catch(explainMissing)).data, shiftSlotSchema);

export const shiftSlotsApi = {
  update: (shiftSlotId: string, changes: ShiftSlotChanges) => {
    const {startOffset, endOffset, breakOverride, breakTimeStart, breakTimeEnd, note, shiftTagIds} = changes;
    const body = {startOffset, endOffset, breakOverride, breakTimeStart, breakTimeEnd, note, shiftTagIds};
    return slot(api.patch(`/shiftslots/${shiftSlotId}`, body));
  },
  assign: (shiftSlotId: string, assignment: {userId: string; ignoreClash: boolean}) =>
    slot(api.post(`/shiftslots/${shiftSlotId}/assign`, assignment)),
  unassign: (shiftSlotId: string) => slot(api.post(`/shiftslots/${shiftSlotId}/unassign`)),
  bulkReadUpdate: async (readUpdates: readonly string[], reset: boolean) =>
    (await api.patch('/shiftslots', {readUpdates, reset}, {repeatable: true})).data,
  /** Adds a slot to the shift and gives it to the user. */
  create: (shiftId: string, roleId: string, userId: string, ignoreClash = false) =>
    // the user may have no role
    slot(api.post('/shiftslots', {shiftId, roleId: roleId || undefined, userId, ignoreClash})),
  listOwnClockableShiftSlots: async () =>
    normalise((await api.get('/own-clockable-shift-slots')).data, [shiftSlotWithShiftSchema]),
  show: (shiftSlotId: string) => slot(api.get(`/shiftslots/${shiftSlotId}`)),
};
