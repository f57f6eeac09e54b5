import {isAnyOf} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {filter, ignoreElements, tap} from 'rxjs';
import type {Dispatch} from '../../app/store';
import type {AppEpic} from '../../core/requestFlow';
import {createShift, createWeek} from './actions';

/** Goes with the creation of a shift as its meta. */
interface Asker {
  onAnswer: (isCreated: boolean) => void;
}

/** Tells the form that asks for a shift what became of it. */
export const answerFormsFlow: AppEpic = action$ =>
  action$.pipe(
    filter(isAnyOf(createShift.success, createShift.failure, createWeek.failure)),
    tap(action => (action.meta as Partial<Asker> | undefined)?.onAnswer?.(createShift.success.match(action))),
    ignoreElements(),
  );

/** Sends the creations in their order, and tells of each whether the service has taken it. */
export const createShifts =
  (creations: readonly ((asker: Asker) => Action)[]) =>
  (dispatch: Dispatch): Promise<boolean[]> =>
    Promise.all(creations.map(create => new Promise<boolean>(onAnswer => dispatch(create({onAnswer})))));
