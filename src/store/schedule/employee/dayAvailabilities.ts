import {
  entitySlice,
  receivedRecords,
  when,
  withoutRecord,
  type Entities,
  type ListState,
  type Records,
} from '@/core/entitySlice';
import {
  dayAvailabilitiesSchemaKey,
  dayAvailabilitiesToSectionsSchemaKey,
  type DayAvailability,
} from '@/model/dayAvailability';
import {
  createDayAvailabilityFamily,
  destroyDayAvailability,
  editDayAvailabilityFamily,
  listDayAvailability,
} from '../actions';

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

const receivedLinks = (reply: Entities) =>
  receivedRecords<DayAvailabilityToSection>(reply, dayAvailabilitiesToSectionsSchemaKey);

export const dayAvailabilities = entitySlice<DayAvailability, DayAvailabilitiesState>(dayAvailabilitiesSchemaKey, {
  initial: {loading: false, dayAvailabilitiesToSections: {}},
  merge: [createDayAvailabilityFamily.success, editDayAvailabilityFamily.success],
  replace: [listDayAvailability.success],
  busy: {loading: [listDayAvailability]},
  failure: {error: [listDayAvailability]},
  on: [
    when(listDayAvailability.success, (_state, {payload}) => ({
      error: undefined,
      dayAvailabilitiesToSections: receivedLinks(payload) ?? {},
    })),
    // an availability comes with all its sections, so the old links to sections are removed first
    when([createDayAvailabilityFamily.success, editDayAvailabilityFamily.success], (state, {payload}) => {
      const changed = receivedRecords(payload, dayAvailabilitiesSchemaKey) ?? {};
      const others = Object.entries(state.dayAvailabilitiesToSections).filter(
        ([, {dayAvailabilityId}]) => !(dayAvailabilityId in changed),
      );
      return {dayAvailabilitiesToSections: {...Object.fromEntries(others), ...receivedLinks(payload)}};
    }),
    when(destroyDayAvailability.success, (state, {payload: id}) => ({
      list: withoutRecord(state.list, id),
      dayAvailabilitiesToSections: (state.list[id]?.DayAvailabilitiesToSections ?? []).reduce(
        withoutRecord,
        state.dayAvailabilitiesToSections,
      ),
    })),
  ],
});
