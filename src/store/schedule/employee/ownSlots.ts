import {mergeRecords, receivedRecords, when, type Answer, type ListState, type Records} from '@/core/entitySlice';
import {fetchSections} from '@/store/sections/actions';
import {fetchClockableShiftSlot} from '../shifts/shiftSlotActions';

export interface WithOwnSlots<Entity> extends ListState<Entity> {
  /** True once the organisation's own records have arrived. */
  readonly hasFetched: boolean;
  /** The records that the user's own slots have brought last. */
  readonly ofOwnSlots: Records<Entity>;
}

export const noneOfOwnSlots = {hasFetched: false, ofOwnSlots: {}};

/**
 * Answers for a slice whose records the user's own slots need. These slots may belong to another organisation, so their
 * records must stay when the sections of this one are loaded.
 */
export const keepForOwnSlots = <Entity, State extends WithOwnSlots<Entity>>(
  schemaKey: string,
): readonly Answer<State>[] => [
  when(fetchClockableShiftSlot.success, (state, {payload}) => {
    const ofOwnSlots = receivedRecords<Entity>(payload, schemaKey) ?? {};
    return mergeRecords({...state, ofOwnSlots}, ofOwnSlots);
  }),
  when(fetchSections.success, state => ({
    ...state,
    hasFetched: true,
    list: {...state.ofOwnSlots, ...state.list},
  })),
];
