import {mergeRecords, receivedRecords, when, type Answer, type ListState, type Records} from '@/core/entitySlice';
import {fetchSections} from '@/store/profile/actions';
import {fetchClockableShiftSlot} from '../shifts/shiftSlotActions';

export interface WithOwnSlots<Entity> extends ListState<Entity> {
  /** The organisation's own have arrived. */
  readonly hasFetched: boolean;
  /** What the user's own slots brought last. */
  readonly ofOwnSlots: Records<Entity>;
}

export const noneOfOwnSlots = {hasFetched: false, ofOwnSlots: {}};

/** The own slots may be another organisation's: what they need outlives a load of this one's sections. */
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
