import {
  entitySlice,
  receivedRecords,
  withoutRecord,
  type ListState,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {
  dayAvailabilitiesSchemaKey,
  dayAvailabilitiesToSectionsSchemaKey,
  type DayAvailability,
} from '@/model/dayAvailability';
import {createDayAvailability, destroyDayAvailability, editDayAvailability, listDayAvailability} from '../actions';

interface DayAvailabilityToSection {
  id: string;
  dayAvailabilityId: string;
  sectionId: string;
}

interface DayAvailabilitiesState extends ListState<DayAvailability> {
  readonly loading: boolean;
  /** Why the list could not be loaded the last time. */
  readonly error?: unknown;
  readonly dayAvailabilitiesToSections: Records<DayAvailabilityToSection>;
}

const received = (action: ReceivedAction) =>
  receivedRecords<DayAvailabilityToSection>(action, dayAvailabilitiesToSectionsSchemaKey);

/** An availability comes with all its sections: those that it covers no more are forgotten. */
const mergeLinks = (state: DayAvailabilitiesState, action: ReceivedAction) => {
  const changed = receivedRecords(action, dayAvailabilitiesSchemaKey) ?? {};
  const others = Object.entries(state.dayAvailabilitiesToSections).filter(
    ([, {dayAvailabilityId}]) => !(dayAvailabilityId in changed),
  );
  return {...state, dayAvailabilitiesToSections: {...Object.fromEntries(others), ...received(action)}};
};

export const dayAvailabilities = entitySlice<DayAvailability, DayAvailabilitiesState>(dayAvailabilitiesSchemaKey, {
  initial: {loading: false, dayAvailabilitiesToSections: {}},
  merge: [createDayAvailability.success, editDayAvailability.success],
  replace: [listDayAvailability.success],
  busy: {loading: [listDayAvailability]},
  failure: {error: [listDayAvailability]},
  on: {
    [listDayAvailability.success.type]: (state, action: ReceivedAction) => ({
      ...state,
      error: undefined,
      dayAvailabilitiesToSections: received(action) ?? {},
    }),
    [createDayAvailability.success.type]: mergeLinks,
    [editDayAvailability.success.type]: mergeLinks,
    [destroyDayAvailability.success.type]: (state, {payload: id}: ReceivedAction<string>) => ({
      ...state,
      list: withoutRecord(state.list, id),
      dayAvailabilitiesToSections: (state.list[id]?.DayAvailabilitiesToSections ?? []).reduce(
        withoutRecord,
        state.dayAvailabilitiesToSections,
      ),
    }),
  },
});
