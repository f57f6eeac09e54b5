import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {delay, filter, map, mergeMap, of, switchMap, takeUntil} from 'rxjs';
import {track} from '@/core/analytics';
import {addDemoRecords, removeDemoRecords} from '@/core/entitySlice';
import {AttendanceMethods} from '@/model/section';
import type {Shift} from '@/model/shift';
import {WEEK_STATUS} from '@/model/week';
import {sessionLogout} from '@/store/auth/actions';
import {clearCicoState, demoClockIn, prepareCicoState} from '@/store/cico/actions';
import type {AppEpic} from '@/store/requestFlow';
import {listOwnShiftSlots} from '@/store/schedule/shifts/shiftSlotActions';
import {tracker} from '@/store/tracking/tracker';
import * as actions from './actions';
import {createDemo} from './demoRecords';
import {fixedCicoTour, scheduledCicoTour, timeTrackingTour, type GuidedTour} from './guidedTours';

/** How long the demo clock-in takes, in milliseconds: about as long as the service's answer. */
const ANSWER = 200;

interface ClockInTour extends GuidedTour {
  ids: actions.DemoIds;
  /** Whether this action asks for the tour's shift. */
  isSetUp: (action: Action) => boolean;
  shift?: Partial<Shift>;
}

/** Each tour has its own demo slot, which tells its clock-in from those of the others. */
const isClockIn =
  ({shiftSlot}: actions.DemoIds) =>
  (action: Action) =>
    demoClockIn.request.match(action) && action.payload === shiftSlot;

const timeTracking: ClockInTour = {
  ...timeTrackingTour,
  ids: actions.timeTrackingAppTourIds,
  isSetUp: isClockIn(actions.timeTrackingAppTourIds),
  shift: {attendanceMethod: AttendanceMethods.AUTO_APPROVE},
};
const scheduledCico: ClockInTour = {
  ...scheduledCicoTour,
  ids: actions.scheduledCicoAppTourIds,
  isSetUp: actions.setupScheduledCicoAppTour.match,
};
const fixedCico: ClockInTour = {
  ...fixedCicoTour,
  ids: actions.fixedCicoAppTourIds,
  isSetUp: actions.setupFixedCicoAppTour.match,
  shift: {name: 'App Tour Shift 1', attendanceMethod: AttendanceMethods.AUTO_ASSIGN},
};

/** Adds the demo shift and gives it to the user. */
const createShiftFlow =
  ({isSetUp, ids, shift}: ClockInTour): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(isSetUp),
      mergeMap(() =>
        of(addDemoRecords(createDemo(state$.value, ids, {shift}).plan), listOwnShiftSlots([ids.shiftSlot])),
      ),
    );

/** Answers a demo clock-in in place of the service. A user who leaves the tour meanwhile gets no answer. */
const clockInFlow =
  ({finish, ids, goTo, away}: ClockInTour): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(isClockIn(ids)),
      switchMap(() => {
        const {clockIn} = createDemo(state$.value, ids);
        return of(goTo(away.step + 1), addDemoRecords(clockIn), demoClockIn.success(clockIn)).pipe(
          delay(ANSWER),
          takeUntil(action$.pipe(filter(action => finish.match(action) || sessionLogout.match(action)))),
        );
      }),
    );

/** Waits while the user proves where they are. If they give up, the tour goes back to the clock button. */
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
  ({finish, ids}: Pick<ClockInTour, 'finish' | 'ids'>): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(finish.match),
      map(() => {
        const {plan, clockIn} = createDemo(state$.value, ids); // only the ids of these records count
        return removeDemoRecords({...plan, ...clockIn});
      }),
    );

const flowsOf = (tour: ClockInTour) =>
  combineEpics(clockInFlow(tour), createShiftFlow(tour), awayFlow(tour), finishFlow(tour));

/** A user who goes on with the basic tour on another day is clocked in already. */
const populateTimeTrackingAppTourClockRecordFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.populateTimeTrackingAppTourClockRecord.match),
    mergeMap(() => {
      const {ids, shift} = timeTracking;
      const {plan, clockIn} = createDemo(state$.value, ids, {shift});
      return of(addDemoRecords({...plan, ...clockIn}), listOwnShiftSlots([ids.shiftSlot]));
    }),
  );

/** Adds the shift that the user makes in the tour through the week view. */
const assignShiftAppTourAssignFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.assignShiftForAssignShiftAppTour.match),
    map(({payload: {userId, roleId, timeStart, timeEnd, color}}) => {
      const {plan} = createDemo(state$.value, actions.assignShiftAppTourIds, {
        week: {status: WEEK_STATUS.ASSIGNING},
        shift: {
          name: 'Assign Shift App Tour Shift 1',
          timeStart: timeStart.toISOString(),
          timeEnd: timeEnd.toISOString(),
          color,
        },
        slot: {userId, roleId},
      });
      return addDemoRecords(plan);
    }),
  );

const trackAppTourStep = tracker(actions.tutorialStepCompleted.match, ({payload: {step}}) =>
  track('Tutorial Step Completed', {step}),
);

export const tourEpics = combineEpics(
  flowsOf(timeTracking),
  populateTimeTrackingAppTourClockRecordFlow,
  flowsOf(scheduledCico),
  flowsOf(fixedCico),
  assignShiftAppTourAssignFlow,
  finishFlow({finish: actions.finishAssignShiftAppTour, ids: actions.assignShiftAppTourIds}),
  trackAppTourStep,
);
