import {createAsyncThunk} from '@reduxjs/toolkit';
import {getThunkErrorHandler} from '@/core/asyncAction';
import {messageOf} from '@/core/callService';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import type {WrittenReview} from '../actions';
import {appraisals} from './appraisalsApi';

const operation = <Argument, Result>(name: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(`appraisals/${name}`, getThunkErrorHandler(call));

export const fetchAppraisalGoals = operation('goals/list', appraisals.listGoals);
export const fetchReviewCycle = operation('reviewCycles/fetch', appraisals.show);
export const fetchGoalWeightages = operation('goalWeightages/list', appraisals.listWeightages);
export const submitReviewResult = operation('reviewees/submitReview', async (review: WrittenReview) => {
  try {
    return await appraisals.submitReview(review);
  } catch (error) {
    if (!isCancelled(error)) showToast(messageOf(error));
    throw error;
  }
});
