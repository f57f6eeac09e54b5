import {api} from '@/core/api';
import type {HttpError} from '@/core/apiError';
import type {DateKey} from '@/core/dates';
import i18n from '@/core/i18n';
import {normalise} from '@/core/normalise';
import {directAssignSchema, shiftListSchema, shiftSchema} from '@/model/shift';
import {shiftWithWeekSchema} from '@/model/week';
import type {DirectAssignment, ShiftCreation, ShiftFields} from '../actions';

/** Both ends are ISO texts. */
interface SectionRange {
  start: string;
  end: string;
  sectionId?: string;
  allSections?: boolean;
}

const list = async (path: string, params: object) => normalise((await api.get(path, {params})).data, shiftListSchema);

const UPDATED = [
  'timeStart',
  'timeEnd',
  'Roles',
  'breakTime',
  'breakTimeStart',
  'breakTimeEnd',
  'name',
  'color',
  'shiftCategoryId',
] as const;
const CREATED = ['sectionId', 'weekId', ...UPDATED] as const;

/** Picks the named fields that have a value. Null is only sent for the start and end of a break, to clear them. */
const pickAndCompactWithBreakTime = <Fields extends object>(source: Fields, names: readonly (keyof Fields)[]) =>
  Object.fromEntries(
    names
      .filter(name => source[name] !== undefined)
      .filter(name => source[name] !== null || name === 'breakTimeStart' || name === 'breakTimeEnd')
      .map(name => [name, source[name]]),
  );

/** Says why the service does not find a shift or slot, since its own "Not found" tells a manager nothing. */
export const explainMissing = (error: unknown): never => {
  const body = (error as Partial<HttpError>).response?.data;
  if (body?.message === 'Not found') body.message = i18n.t('A colleague has deleted this shift');
  throw error;
};

export const shiftsApi = {
  /** Lists the published shifts of a person, with their weeks. */
  listOwn: async (userId: string) =>
    normalise((await api.get('/v2/shifts', {params: {userId}})).data, [shiftWithWeekSchema]),
  listByRangeForOrg: (start: string, end: string) => list('/v2/shifts', {start, end, allSections: true}),
  listByRangeForSection: ({start, end, sectionId, allSections}: SectionRange) =>
    list('/v2/shifts', {start, end, sectionId, allSections}),
  /** Lists the shifts that the section's staff have in other sections. */
  listOtherSectionShifts: ({sectionId, start, end}: {sectionId: string; start: DateKey; end: DateKey}) =>
    list(`/other-sections-shifts/${sectionId}`, {start, end}),
  create: async (shift: ShiftCreation) =>
    normalise((await api.post('/v2/shifts', pickAndCompactWithBreakTime(shift, CREATED))).data, shiftSchema),
  update: async (shiftId: string, shift: Partial<ShiftFields>) =>
    (
      await api
        .put(`/v2/shifts/${shiftId}`, pickAndCompactWithBreakTime(shift, UPDATED), {repeatable: true})
        .catch(explainMissing)
    ).data,
  remove: async (shiftId: string) => {
    await api.remove(`/v2/shifts/${shiftId}`);
    return {id: shiftId};
  },
  directAssign: async (assignment: DirectAssignment) => {
    const {data} = await api
      .post<{assignedSlot: object; unassignedSlot?: object | null}>('/shifts/direct-assign', assignment)
      .catch(explainMissing);
    const {assignedSlot, unassignedSlot} = data;
    return {
      assignedSlot: normalise(assignedSlot, directAssignSchema),
      unassignedSlot: unassignedSlot ? normalise(unassignedSlot, directAssignSchema) : undefined,
    };
  },
};
