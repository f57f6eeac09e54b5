import {entitySlice} from '../../core/entitySlice';
import type {RecurringShiftRules} from '../../onboarding/state/shiftRules';
import {fetchSections} from '../../profile/state/actions';
import type {AttendanceMethod, TimeclockMethod} from '../enums';
import {sectionSchemaKey, sectionsSchemaKey} from '../schemas';
import {keepForOwnSlots, noneOfOwnSlots, type WithOwnSlots} from './ownSlots';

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
  /** The shifts of every week, where attendance is taken at fixed times. */
  recurringShiftRules?: RecurringShiftRules | null;
  /** The Wi-Fi networks as the service sends them with the section. */
  AccessPoints?: readonly unknown[];
  AccessPoint?: string | null;
  Location?: string | null;
}

interface SectionsState extends WithOwnSlots<Section> {
  readonly isUpdating: boolean;
}

export const sections = entitySlice<Section, SectionsState>(sectionsSchemaKey, {
  initial: {isUpdating: false, ...noneOfOwnSlots},
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
  // the own slots name their section in the singular
  on: keepForOwnSlots(sectionSchemaKey),
});
