import type {Action} from 'redux';
import {filter, ignoreElements, map, tap} from 'rxjs';
import type {TrackingEventType} from '@/core/analytics';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {updateCriticalFlow, type CriticalFlowStep} from './criticalFlowTrackings';
import {sltCommonCurrentTrackingData} from './trackingSelectors';

type Match<Matched extends Action> = (action: Action) => action is Matched;

/** Calls `send` for each action that matches, with the state after the action. */
export const tracker =
  <Matched extends Action>(matches: Match<Matched>, send: (action: Matched, state: RootState) => void): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(matches),
      tap(action => send(action, state$.value)),
      ignoreElements(),
    );

/** Makes a step of a critical flow. It also holds the data that every step carries. */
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

/** Records a step of a critical flow for each action that matches. */
export const stepTracker =
  <Matched extends Action>(matches: Match<Matched>, step: (action: Matched, state: RootState) => Action): AppEpic =>
  (action$, state$) =>
    action$.pipe(
      filter(matches),
      map(action => step(action, state$.value)),
    );
