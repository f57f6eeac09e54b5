import {createReducer} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, tap} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import {api} from '../../core/api';
import {createAsyncAction} from '../../core/asyncAction';
import {messageOf} from '../../core/callService';
import {named, type ValueOf} from '../../core/named';
import {navigationService} from '../../core/navigation';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {DailyRoutes} from '../../core/routes';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {sltEngagementEntities} from './root';

export const EngagementUserFeedbackRating = named('BAD', 'DECENT', 'GOOD');
export type EngagementUserFeedbackRating = ValueOf<typeof EngagementUserFeedbackRating>;
export const EngagementUserFeedbackTag = named(
  'GENERAL',
  'PEER_FEEDBACK',
  'SUPERVISOR_FEEDBACK',
  'MANAGER_FEEDBACK',
  'EMPLOYEE_FEEDBACK',
);
export type EngagementUserFeedbackTag = ValueOf<typeof EngagementUserFeedbackTag>;

export interface UserFeedback {
  rating: EngagementUserFeedbackRating;
  comment: string;
  isAnonymous: boolean;
  sectionId: string;
  tag: EngagementUserFeedbackTag;
  /** The screen that follows. The clock flow shows its own success. */
  route: string;
}

export const createEngagementUserFeedback = createAsyncAction<UserFeedback>('Create Engagement User Feedback');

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

export const sltEngagementUserFeedbackState = (state: RootState) => sltEngagementEntities(state).engagementUserFeedback;
export const sltUserFeedbackError = (state: RootState) => sltEngagementUserFeedbackState(state).error;
export const sltUserFeedbackIsLoading = (state: RootState) => sltEngagementUserFeedbackState(state).loading;

const createUserFeedbackFlow = requestFlow(createEngagementUserFeedback, 'inOrder', async (_endpoints, feedback) => {
  const {route, ...body} = feedback;
  const leave = navigationService.fromHere();
  await api.post('/engagement/user-feedback', body);
  showToast('Your feedback was submitted.');
  if (route !== DailyRoutes.CLOCKSUCCESS) leave(route);
});

const toldFailures: AppEpic = action$ =>
  action$.pipe(
    filter(createEngagementUserFeedback.failure.match),
    tap(({payload}) => {
      if (!isCancelled(payload)) {
        showToast('An error had occrued. Your feedback was not submitted. Please try again.');
      }
    }),
    ignoreElements(),
  );

export const userFeedbackEpics = combineEpics(createUserFeedbackFlow, toldFailures);
