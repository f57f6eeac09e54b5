import {entitySlice, mergeRecords, receivedRecords, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {fetchSections} from '../../profile/state/actions';
import {fetchClockableShiftSlot} from '../actions';
import type {AttendanceMethod, TimeclockMethod} from '../enums';
import {sectionSchemaKey, sectionsSchemaKey} from '../schemas';

/** An outlet or team of the organisation. */
export interface Section {
  id: string;
  name: string;
  tag?: string | null;
  organisationId?: string;
  attendanceMethod?: AttendanceMethod;
  firstTimeclockMethod?: TimeclockMethod | null;
  secondTimeclockMethod?: TimeclockMethod | null;
  isArchived?: boolean;
  recurringShiftRules?: unknown;
  /** The Wi-Fi networks as the service sends them with the section. */
  AccessPoints?: readonly unknown[];
  AccessPoint?: string | null;
  Location?: string | null;
}

interface SectionsState extends ListState<Section> {
  readonly isUpdating: boolean;
}

export const sections = entitySlice<Section, SectionsState>(sectionsSchemaKey, {
  initial: {isUpdating: false},
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
  on: {
    // the own slots name their section in the singular
    [fetchClockableShiftSlot.success.type]: (state, action: ReceivedAction) =>
      mergeRecords(state, receivedRecords(action, sectionSchemaKey)),
  },
});
