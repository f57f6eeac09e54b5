import {groupBy} from '@/core/values';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {ShiftWithEntities} from './shiftSelectors';

// What the schedule's screens and forms count and choose, in pure functions.

/** 2/3 when somebody sits on two of three seats. */
export const shiftPeopleCounter = (slots: readonly Pick<ShiftSlot, 'userId'>[]) =>
  `${slots.filter(({userId}) => userId).length}/${slots.length}`;

/** The roles of a shift, each with its seats. */
export const batchShiftSlotsIntoRoles = ({ShiftSlots = []}: {ShiftSlots?: Readonly<ShiftWithEntities['ShiftSlots']>}) =>
  Object.values(groupBy(ShiftSlots, ({roleId}) => roleId)).flatMap(slots => {
    const role = slots[0]?.Role;
    return role ? [{...role, ShiftSlots: slots}] : [];
  });
/** As the role counter of the shift forms takes them. */
export const formatIntoRoles = (roles: ReturnType<typeof batchShiftSlotsIntoRoles>) =>
  roles.map(role => ({...role, count: role.ShiftSlots.length}));
