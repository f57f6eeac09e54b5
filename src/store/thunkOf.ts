import {createAsyncThunk} from '@reduxjs/toolkit';
import {getThunkErrorHandler, type ThunkFamily} from '@/core/asyncAction';
import {isOldNews} from '@/core/failedReads';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import type {RootState} from './rootReducer';
import type {GetState} from './storeAccess';

/** Makes the thunk that dispatches a family's actions. When the call fails, a toast shows the text from `describe`. */
export const thunkOf = <Argument, Result>(
  {typePrefix}: ThunkFamily<Argument, Result>,
  call: (argument: Argument, getState: GetState) => Promise<Result>,
  describe?: (error: unknown) => string,
) =>
  createAsyncThunk<Result, Argument, {state: RootState}>(
    typePrefix,
    getThunkErrorHandler(async (argument: Argument, {getState}) => {
      try {
        return await call(argument, getState);
      } catch (error) {
        if (describe && !isCancelled(error) && !isOldNews(error)) showToast(describe(error));
        throw error;
      }
    }),
  );
