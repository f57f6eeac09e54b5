import {createAsyncThunk} from '@reduxjs/toolkit';
import {getThunkErrorHandler, type ThunkFamily} from '@/core/asyncAction';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';

/** Makes the thunk that dispatches a family's actions. When the call fails, a toast shows the text from `describe`. */
export const thunkOf = <Argument, Result>(
  {typePrefix}: ThunkFamily<Argument, Result>,
  call: (argument: Argument) => Promise<Result>,
  describe?: (error: unknown) => string,
) =>
  createAsyncThunk<Result, Argument>(
    typePrefix,
    getThunkErrorHandler(async (argument: Argument) => {
      try {
        return await call(argument);
      } catch (error) {
        if (describe && !isCancelled(error)) showToast(describe(error));
        throw error;
      }
    }),
  );
