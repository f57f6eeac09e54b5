import type {Action} from 'redux';
import type {Epic} from 'redux-observable';
import {
  EMPTY,
  catchError,
  concatMap,
  defer,
  filter,
  map,
  mergeMap,
  of,
  switchMap,
  type Observable,
  type OperatorFunction,
} from 'rxjs';
import type {EpicDependencies} from '../app/endpoints';
import type {RootState} from '../app/rootReducer';
import type {AsyncAction} from './asyncAction';
import {currentScope} from './sessionScope';

type Flatten = <In, Out>(project: (value: In) => Observable<Out>) => OperatorFunction<In, Out>;

/** What becomes of a request that arrives while an earlier one of its family is still running. */
const overlaps: Record<'newestOnly' | 'inOrder' | 'together', Flatten> = {
  newestOnly: switchMap, // for reads: a write that was sent must be answered
  inOrder: concatMap,
  together: mergeMap,
};

export type AppEpic = Epic<Action, Action, RootState, EpicDependencies>;

/**
 * The epic of one call to the service: answers each request of `family` with its success or its failure,
 * which carry the request's meta on. The guard lies inside the stream, so that a failed call never ends the epic.
 * A request whose session has ended is not sent any more, and what it still brings is dropped.
 */
export const requestFlow =
  <Request, Success>(
    family: AsyncAction<Request, Success>,
    overlap: keyof typeof overlaps,
    call: (endpoints: EpicDependencies, request: Request, state: RootState) => Promise<Success>,
  ): AppEpic =>
  (action$, state$, endpoints) =>
    action$.pipe(
      filter(family.request.match),
      map(action => ({...action, scope: currentScope()})),
      overlaps[overlap](({payload, meta, scope}) =>
        scope.aborted
          ? EMPTY
          : defer(async () => call(endpoints, payload, state$.value)).pipe(
              map(result => family.success(result, meta) as Action),
              catchError(error => of(family.failure(error, meta))),
              filter(() => !scope.aborted),
            ),
      ),
    );
