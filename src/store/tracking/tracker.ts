import type {Action} from 'redux';
import {filter, ignoreElements, map, tap} from 'rxjs';
import type {TrackingEventType} from '@/core/analytics';
import {sltCommonCurrentTrackingData} from '@/store/cico/tracking';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {updateCriticalFlow, type CriticalFlowStep} from './criticalFlowTrackings';

type Match<Matched extends Action> = (action: Action) => action is Matched;

/** Tells analytics of each action that matches; the state already has it. */
export const tracker =
  <Matched extends Action>(matches: Match<Matched>, send: (action: Matched, state: RootState) => void): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(matches),
      tap(action => send(action, state$.value)),
      ignoreElements(),
    );

/** A step of a critical flow, with what every step tells. */
export const criticalStep = (
  state: RootState,
  trackingType: TrackingEventType,
  functionTriggerName: string,
  name: string,
  data?: CriticalFlowStep['data'],
) =>
  updateCriticalFlow({
    name,
    trackingType,
    functionTriggerName,
    data: {...sltCommonCurrentTrackingData(state), ...data},
  });

export const stepTracker =
  <Matched extends Action>(matches: Match<Matched>, step: (action: Matched, state: RootState) => Action): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(matches),
      map(action => step(action, state$.value)),
    );
