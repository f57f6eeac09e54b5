import {createAsyncThunk} from '@reduxjs/toolkit';
import {messageOf} from '@/core/apiError';
import {getThunkErrorHandler} from '@/core/asyncAction';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import type {WrittenReview} from '../actions';
import {appraisalsApi} from './appraisalsApi';

const operation = <Argument, Result>(name: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(`appraisals/${name}`, getThunkErrorHandler(call));

export const fetchAppraisalGoals = operation('goals/list', appraisalsApi.listGoals);
export const fetchReviewCycle = operation('reviewCycles/fetch', appraisalsApi.show);
export const fetchGoalWeightages = operation('goalWeightages/list', appraisalsApi.listWeightages);
export const submitReviewResult = operation('reviewees/submitReview', async (review: WrittenReview) => {
  try {
    return await appraisalsApi.submitReview(review);
  } catch (error) {
    if (!isCancelled(error)) showToast(messageOf(error));
    throw error;
  }
});
