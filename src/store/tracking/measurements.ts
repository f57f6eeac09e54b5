import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, map, mergeMap, take, tap, type OperatorFunction} from 'rxjs';
import {track} from '@/core/analytics';
import {notify} from '@/core/notify';
import {currentScope} from '@/core/sessionScope';
import {sltAuthIds} from '@/store/profile/selectors';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {updateCriticalFlow} from './criticalFlowTrackings';
import {sltCurrentTrackings} from './trackingSelectors';

/** Requests that run before sign-in. */
const UNMEASURED = [
  'Fetch Unauthenticated App Flags: Request',
  'Fetch Languages: Request',
  'Fetch Country Code: Request',
];
const shouldMeasure = (actionType: string) => actionType.endsWith('Request') && !UNMEASURED.includes(actionType);

const typeOf = ({type}: Action) => String(type);
const asText = map(typeOf) as OperatorFunction<Action, string>;

const trackWithAuthIds = (state: RootState, properties: Record<string, unknown>) =>
  track('Performance Measurement', {...properties, ...sltAuthIds(state)});

/** Measures how long the user waits: from a request to the first frame that is drawn after its success. */
const measureAsyncActionsFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    asText,
    filter(shouldMeasure),
    mergeMap(requestType => {
      const [start, scope] = [performance.now(), currentScope()];
      const family = requestType.slice(0, -'Request'.length);
      return action$.pipe(
        asText,
        filter(type => type.includes(`${family}Success`) || type.includes(`${family}Failure`)),
        take(1),
        // a request that was cancelled with its session gets no answer: this one belongs to a later request
        filter(type => type.includes(`${family}Success`) && !scope.aborted),
        tap(type =>
          requestAnimationFrame(frame =>
            trackWithAuthIds(state$.value, {
              frameTime: Date.now(),
              duration: frame - start,
              actionType: type.replace(': Success', ''),
            }),
          ),
        ),
      );
    }),
    ignoreElements(),
  );

/** Sends each step of a critical flow with the steps that led to it. */
const addCriticalTracking: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(updateCriticalFlow.match),
    tap(({payload: {name, trackingType, functionTriggerName, data}}) => {
      if (!name) return notify('A critical flow was updated without the name of its step');
      const prevTrackings = sltCurrentTrackings(state$.value).slice(0, -1);
      track(name, {
        trackingEventType: trackingType,
        functionTriggerName,
        data: {name, trackingType, ...data, prevTrackings},
      });
    }),
    ignoreElements(),
  );

export const measurementEpics = combineEpics(measureAsyncActionsFlow, addCriticalTracking);
