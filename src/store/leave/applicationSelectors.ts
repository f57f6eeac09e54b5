import {createSelector} from 'reselect';
import {by} from '@/core/values';
import {DayOffApplicationStatus} from '@/model/leave';
import {sltCurrUserId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';

const sltSlice = ({entities}: RootState) => entities.dayOffApplications;
export const getLoading = (state: RootState) => sltSlice(state).isFetching;
export const getUpdating = (state: RootState) => sltSlice(state).isUpdating;
export const getError = (state: RootState) => sltSlice(state).error;
export const getDayOffApplicationsList = (state: RootState) => sltSlice(state).list;
export const sltDayOffApplicationFromId = (state: RootState, {applicationId}: {applicationId: string}) =>
  getDayOffApplicationsList(state)[applicationId];

const sltOwn = createSelector([getDayOffApplicationsList, sltCurrUserId], (list, userId) =>
  Object.values(list)
    .filter(application => application.userId === userId)
    .sort(by(({startDate}) => startDate)),
);
const ownWith = (status: DayOffApplicationStatus) =>
  createSelector([sltOwn], applications => applications.filter(application => application.status === status));
export const getPendingDayOffApplicationsForUser = ownWith(DayOffApplicationStatus.PENDING);
export const getDeclinedDayOffApplicationsForUser = ownWith(DayOffApplicationStatus.REJECTED);
