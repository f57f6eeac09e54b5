import type {Action} from 'redux';
import {EMPTY, concatMap, defer, filter, from, map, of, type Observable} from 'rxjs';
import {messageOf} from '@/core/apiError';
import type {Asker} from '@/core/asyncAction';
import {getDateKey, momentFromDateAndTime, momentFromDateKey, type DateKey, type OrgMomenttz} from '@/core/dates';
import {firstReceived, type Entities} from '@/core/entitySlice';
import i18n from '@/core/i18n';
import {makeOnce} from '@/core/makeOnce';
import {currentScope} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {firstKey} from '@/core/values';
import type {ShiftCategory} from '@/model/shiftCategory';
import {weeksSchemaKey, type Week} from '@/model/week';
import type {EpicDependencies} from '@/store/endpoints';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {getRolesArray} from '@/store/team/selectors';
import {isToldAlready} from '@/store/toastFailures';
import {
  createShift,
  createShiftBasedSchedule,
  createShiftBasedShifts,
  createWeek,
  type ShiftCreation,
  type WeekCreation,
} from '../actions';
import {sltAllWeeks} from './weekSelectors';

// Creates weeks, with shifts from the organisation's shift categories for those who plan by shift.

/** Returns the times of a category on one weekday of the week from `start`. Those after midnight go to the next day. */
const hoursOn = (category: ShiftCategory, start: string, weekday: number, momenttz: OrgMomenttz) => {
  const first = getDateKey(momenttz(category.timeStart));
  const day = momentFromDateKey(start).isoWeekday(weekday);
  const place = (time: string) => {
    const clock = momenttz(time);
    const isNextDay = getDateKey(clock) !== first;
    return momentFromDateAndTime(day.clone().add(isNextDay ? 1 : 0, 'days'), clock).toISOString();
  };
  const {timeStart, timeEnd, breakTimeStart, breakTimeEnd} = category;
  return {
    timeStart: place(timeStart),
    timeEnd: place(timeEnd),
    breakTimeStart: breakTimeStart && place(breakTimeStart),
    breakTimeEnd: breakTimeEnd && place(breakTimeEnd),
  };
};

/** Answers one wish after the other. A wish is dropped when the session in which it was made has ended. */
export const inTurn =
  <Wish>(answer: (wish: Wish) => Observable<Action>) =>
  (wishes$: Observable<Wish>): Observable<Action> =>
    wishes$.pipe(
      map(wish => ({wish, scope: currentScope()})),
      concatMap(({wish, scope}) => (scope.aborted ? EMPTY : answer(wish).pipe(filter(() => !scope.aborted)))),
    );

/** Creates a week, but only once if the answer is lost. */
export const makeWeek = ({weeks}: EpicDependencies, creation: WeekCreation, before: RootState) => {
  const {sectionId, start} = creation;
  const monday = momentFromDateKey(start);
  return makeOnce<Entities>(`week of ${sectionId} from ${start}`, {
    fields: creation,
    make: () => weeks.create(creation),
    find: async () => {
      const entities = await weeks.showV3(sectionId, monday, monday.clone().endOf('isoWeek'));
      const id = firstReceived<Week>(entities, weeksSchemaKey)?.id;
      return id && !(id in sltAllWeeks(before)) ? entities : undefined;
    },
  });
};

/**
 * Creates an empty week, and goes on with the action that `fill` returns for it. A toast tells when that has failed.
 */
export const createWeekFor = (
  endpoints: EpicDependencies,
  before: RootState,
  week: {start: DateKey; sectionId: string},
  fill: (weekId: string) => Action,
  /** Goes with a failure, so that the sender hears of it. */
  meta?: Asker,
) =>
  defer(async () => {
    try {
      const entities = await makeWeek(endpoints, week, before);
      return [createWeek.success(entities), fill(firstKey(entities[weeksSchemaKey] ?? {}) ?? '')];
    } catch (error) {
      if (!isToldAlready(error)) showToast(messageOf(error));
      return [createWeek.failure(error, meta)];
    }
  }).pipe(concatMap(outcome => outcome));

export const createShiftBasedScheduleFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(createShiftBasedSchedule.match),
    inTurn(({payload}) => {
      const {start, sectionId} = payload;
      return createWeekFor(endpoints, state$.value, {start, sectionId}, weekId =>
        createShiftBasedShifts({...payload, weekId}),
      );
    }),
  );

export const createShiftBasedShiftsFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(createShiftBasedShifts.match),
    concatMap(({payload: {start, sectionId, weekId, days, shiftCategoryIds}}) => {
      const state = state$.value;
      const momenttz = makeOrgMomenttz(state);
      const {list} = state.entities.shiftCategories;
      const [role] = getRolesArray(state);
      const categories = shiftCategoryIds.map(id => list[id]);
      if (!role || categories.includes(undefined)) {
        return of(
          createShift.failure(new Error(i18n.t('A chosen shift category or the role does not exist any more'))),
        );
      }
      return from(
        categories.flatMap(category =>
          category
            ? days.map(day =>
                createShift.request({
                  ...hoursOn(category, start, day, momenttz),
                  weekId,
                  sectionId,
                  Roles: [{id: role.id, count: 1}],
                  name: category.name,
                  color: category.color,
                  breakTime: String(category.breakTime),
                  shiftCategoryId: category.id,
                } satisfies ShiftCreation),
              )
            : [],
        ),
      );
    }),
  );
