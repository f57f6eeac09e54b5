import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {delay, filter, map, mergeMap, of, switchMap, takeUntil} from 'rxjs';
import {track} from '@/core/analytics';
import type {AsyncAction} from '@/core/asyncAction';
import type {Entities} from '@/core/entitySlice';
import {AttendanceMethods} from '@/model/section';
import type {Shift} from '@/model/shift';
import {WEEK_STATUS} from '@/model/week';
import {sessionLogout} from '@/store/auth/actions';
import {clearCicoState, prepareCicoState} from '@/store/cico/actions';
import type {AppEpic} from '@/store/requestFlow';
import {tracker} from '@/store/tracking/trackers';
import * as actions from './actions';
import {createDemo} from './demoRecords';
import {fixedCicoTour, scheduledCicoTour, timeTrackingTour, type GuidedTour} from './guidedTours';

/** How long the service would take. */
const ANSWER = 200;

type Creator = (entities: Entities) => Action;
interface ClockInTour extends GuidedTour {
  ids: actions.DemoIds;
  /** What brings its shift. */
  setUp: {match: (action: Action) => boolean};
  shift?: Partial<Shift>;
  create: {week: Creator; shift: Creator; shiftSlot: Creator};
  clockIn: AsyncAction<void, Entities>;
  remove: Removals;
}
/** In the order in which the records go. */
type Removals = {[Kind in keyof actions.DemoIds]?: (record: {id: string}) => Action};

const scheduledRecords = {
  create: {
    week: actions.createScheduledCicoAppTourWeek,
    shift: actions.createScheduledCicoAppTourShift,
    shiftSlot: actions.createScheduledCicoAppTourShiftSlot,
  },
  remove: {
    clockRecord: actions.deleteScheduledCicoAppTourClockRecord,
    shiftRecord: actions.deleteScheduledCicoAppTourShiftRecord,
    shiftSlot: actions.deleteScheduledCicoAppTourShiftSlot,
    shift: actions.deleteScheduledCicoAppTourShift,
    week: actions.deleteScheduledCicoAppTourWeek,
    role: actions.deleteScheduledCicoAppTourRole,
  },
};
const timeTracking: ClockInTour = {
  ...timeTrackingTour,
  ...scheduledRecords,
  ids: actions.timeTrackingAppTourIds,
  setUp: actions.timeTrackingAppTourClockIn.request,
  shift: {attendanceMethod: AttendanceMethods.AUTO_APPROVE},
  clockIn: actions.timeTrackingAppTourClockIn,
};
const scheduledCico: ClockInTour = {
  ...scheduledCicoTour,
  ...scheduledRecords,
  ids: actions.scheduledCicoAppTourIds,
  setUp: actions.setupScheduledCicoAppTour,
  clockIn: actions.scheduledCicoAppTourClockIn,
};
const fixedCico: ClockInTour = {
  ...fixedCicoTour,
  ids: actions.fixedCicoAppTourIds,
  setUp: actions.setupFixedCicoAppTour,
  shift: {name: 'App Tour Shift 1', attendanceMethod: AttendanceMethods.AUTO_ASSIGN},
  clockIn: actions.fixedCicoAppTourClockIn,
  create: {
    week: actions.createFixedCicoAppTourWeek,
    shift: actions.createFixedCicoAppTourShift,
    shiftSlot: actions.createFixedCicoAppTourShiftSlot,
  },
  remove: {
    clockRecord: actions.deleteFixedCicoAppTourClockRecord,
    shiftRecord: actions.deleteFixedCicoAppTourShiftRecord,
    shiftSlot: actions.deleteFixedCicoAppTourShiftSlot,
    shift: actions.deleteFixedCicoAppTourShift,
    week: actions.deleteFixedCicoAppTourWeek,
    role: actions.deleteFixedCicoAppTourRole,
  },
};

/** Its user's shift. The week comes first: it keeps the list of its shifts. */
const createShiftFlow =
  ({setUp, ids, shift, create}: ClockInTour): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(setUp.match),
      mergeMap(() => {
        const demo = createDemo(state$.value, ids, {shift});
        return of(create.week(demo.week), create.shift(demo.shift), create.shiftSlot(demo.shiftSlot));
      }),
    );

/** Plays the service. Who leaves the tour meanwhile gets no answer. */
const clockInFlow =
  ({clockIn, finish, ids, goTo, away}: ClockInTour): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(clockIn.request.match),
      switchMap(() =>
        of(goTo(away.step + 1), clockIn.success(createDemo(state$.value, ids).clockIn)).pipe(
          delay(ANSWER),
          takeUntil(action$.pipe(filter(action => finish.match(action) || sessionLogout.match(action)))),
        ),
      ),
    );

/** The tour waits while its user proves to be there, and goes back to the clock button with who does not. */
const awayFlow =
  ({ids, sltCurrentStep, goTo, away}: ClockInTour): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(
        action =>
          (prepareCicoState.match(action) && action.payload.shiftSlotId === ids.shiftSlot) ||
          (clearCicoState.match(action) && sltCurrentStep(state$.value) === away.step),
      ),
      map(action => goTo(clearCicoState.match(action) ? away.step - 1 : away.step)),
    );

const finishFlow =
  ({finish, ids, remove}: Pick<GuidedTour, 'finish'> & {ids: actions.DemoIds; remove: Removals}): AppEpic =>
  action$ =>
    action$.pipe(
      filter(finish.match),
      mergeMap(() => Object.entries(remove).map(([kind, removal]) => removal({id: ids[kind as keyof typeof ids]}))),
    );

const flowsOf = (tour: ClockInTour) =>
  combineEpics(clockInFlow(tour), createShiftFlow(tour), awayFlow(tour), finishFlow(tour));
const scheduledCicoAppTourEpics = flowsOf(scheduledCico);
const fixedCicoAppTourEpics = flowsOf(fixedCico);

/** Whoever goes on with the basic tour another day is clocked in already. */
const populateTimeTrackingAppTourClockRecordFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.populateTimeTrackingAppTourClockRecord.match),
    mergeMap(() => {
      const {ids, shift, create} = timeTracking;
      const {week, shift: shifts, shiftSlot, clockIn} = createDemo(state$.value, ids, {shift});
      return of(
        create.week(week),
        create.shift(shifts),
        create.shiftSlot({...shiftSlot, ...clockIn}),
        actions.createScheduledCicoAppTourClockRecord(clockIn),
      );
    }),
  );
const timeTrackingAppTourEpics = combineEpics(flowsOf(timeTracking), populateTimeTrackingAppTourClockRecordFlow);

/** The shift that somebody makes in the tour through the week view. */
const assignShiftAppTourAssignFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.assignShiftForAssignShiftAppTour.match),
    mergeMap(({payload: {userId, roleId, timeStart, timeEnd, color}}) => {
      const demo = createDemo(state$.value, actions.assignShiftAppTourIds, {
        week: {status: WEEK_STATUS.ASSIGNING},
        shift: {
          name: 'Assign Shift App Tour Shift 1',
          timeStart: timeStart.toISOString(),
          timeEnd: timeEnd.toISOString(),
          color,
        },
        slot: {userId, roleId},
      });
      return of(
        actions.createAssignShiftAppTourWeek(demo.week),
        actions.createAssignShiftAppTourShift({...demo.shift, ...demo.shiftSlot}),
      );
    }),
  );
const finishAssignShiftAppTourFlow = finishFlow({
  finish: actions.finishAssignShiftAppTour,
  ids: actions.assignShiftAppTourIds,
  remove: {
    shiftRecord: actions.deleteAssignShiftAppTourShiftRecord,
    shiftSlot: actions.deleteAssignShiftAppTourShiftSlot,
    shift: actions.deleteAssignShiftAppTourShift,
    week: actions.deleteAssignShiftAppTourWeek,
  },
});
const assignShiftAppTourEpics = combineEpics(assignShiftAppTourAssignFlow, finishAssignShiftAppTourFlow);

const trackAppTourStep = tracker(actions.tutorialStepCompleted.match, ({payload: {step}}) =>
  track('Tutorial Step Completed', {step}),
);

export const tourEpics = combineEpics(
  timeTrackingAppTourEpics,
  scheduledCicoAppTourEpics,
  fixedCicoAppTourEpics,
  assignShiftAppTourEpics,
  trackAppTourStep,
);
