import {createReducer} from '@reduxjs/toolkit';
import {messageOf} from '@/core/apiError';
import {createEngagementUserFeedback} from './actions';

interface FeedbackState {
  readonly loading: boolean;
  readonly error: string;
}
const initialState: FeedbackState = {loading: false, error: ''};

export const engagementUserFeedback = createReducer(initialState, builder =>
  builder
    .addCase(createEngagementUserFeedback.request, () => ({loading: true, error: ''}))
    .addCase(createEngagementUserFeedback.success, () => initialState)
    .addCase(createEngagementUserFeedback.failure, (_state, {payload}) => ({
      loading: false,
      error: messageOf(payload),
    })),
);
