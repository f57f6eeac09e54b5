import {mergeRecords, receivedRecords, type ListState, type ReceivedAction, type Records} from '@/core/entitySlice';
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
export const keepForOwnSlots = <Entity, State extends WithOwnSlots<Entity>>(schemaKey: string) => ({
  [fetchClockableShiftSlot.success.type]: (state: State, action: ReceivedAction) => {
    const ofOwnSlots = receivedRecords<Entity>(action, schemaKey) ?? {};
    return mergeRecords({...state, ofOwnSlots}, ofOwnSlots);
  },
  [fetchSections.success.type]: (state: State) => ({
    ...state,
    hasFetched: true,
    list: {...state.ofOwnSlots, ...state.list},
  }),
});
