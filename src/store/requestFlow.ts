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
import type {AsyncAction} from '@/core/asyncAction';
import {currentScope} from '@/core/sessionScope';
import type {EpicDependencies} from './endpoints';
import type {RootState} from './rootReducer';
import {tellTogether} from './tellTogether';

type Flatten = <In, Out>(project: (value: In) => Observable<Out>) => OperatorFunction<In, Out>;

/** What happens to a request that arrives while an earlier one of its family is still running. */
const overlaps: Record<'newestOnly' | 'inOrder' | 'together', Flatten> = {
  newestOnly: switchMap, // only for reads: a write that was sent must be answered
  inOrder: concatMap,
  together: mergeMap,
};

export type AppEpic = Epic<Action, Action, RootState, EpicDependencies>;

/**
 * Answers each request of `family` with the actions that `answer` gives, or with the failure.
 * The guard lies inside the stream, so that a failed call never ends the epic.
 * Once a session has ended, its waiting requests are not sent, and answers that still arrive are dropped.
 */
export const answerFlow =
  <Request, Success, Meta>(
    family: AsyncAction<Request, Success, unknown, Meta>,
    overlap: keyof typeof overlaps,
    answer: (
      endpoints: EpicDependencies,
      request: Request,
      state: RootState,
      meta: Meta | undefined,
    ) => Promise<readonly Action[]>,
  ): AppEpic =>
  (action$, state$, endpoints) =>
    action$.pipe(
      filter(family.request.match),
      map(({payload, meta}: {payload: Request; meta?: Meta}) => ({payload, meta, scope: currentScope()})),
      overlaps[overlap](({payload, meta, scope}) =>
        scope.aborted
          ? EMPTY
          : defer(async () => answer(endpoints, payload, state$.value, meta)).pipe(
              catchError(error => of([family.failure(error, meta)])),
              concatMap(tellTogether),
              filter(() => !scope.aborted),
            ),
      ),
    );

/** The epic of one call to the service. Its success and its failure carry the request's meta on. */
export const requestFlow = <Request, Success, Meta>(
  family: AsyncAction<Request, Success, unknown, Meta>,
  overlap: keyof typeof overlaps,
  call: (endpoints: EpicDependencies, request: Request, state: RootState) => Promise<Success>,
): AppEpic =>
  answerFlow(family, overlap, async (endpoints, request, state, meta) => [
    family.success(await call(endpoints, request, state), meta),
  ]);
