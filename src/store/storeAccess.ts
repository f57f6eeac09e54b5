import type {Action} from 'redux';
import type {ThunkDispatch} from 'redux-thunk';
import type {RootState} from './rootReducer';

export type Dispatch = ThunkDispatch<RootState, undefined, Action>;
export type GetState = () => RootState;

export type Selector<Result> = (state: RootState) => Result;

/** @public The whole state, as a start for other selectors. */
export const sltRoot = (state: RootState) => state;
/** @public All records, by kind. */
export const sltEntities = (state: RootState) => state.entities;
