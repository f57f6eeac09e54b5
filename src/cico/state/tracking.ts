import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {generateUuid} from '../../platform/random';

/** Worked out once for each state of the critical flow: who reads twice gets the same moment. */
const sltMoment = createSelector([({criticalFlowTrackings}: RootState) => criticalFlowTrackings], ({flowId}) => ({
  flowId,
  timestamp: Date.now(),
  eventLocalId: generateUuid(),
}));

/** What every step of a critical flow tells: who, on which phone, in which flow. No token, code or sign-in link. */
export const sltCommonCurrentTrackingData = createSelector(
  [({session}: RootState) => session, ({device}: RootState) => device, sltMoment],
  (
    {auth: {state, phoneNumber}, restoring, user, error, token: {orgId, accessLevel, isSuper}, updating},
    device,
    moment,
  ) => ({
    auth: {state, phoneNumber},
    ...device,
    restoring,
    user,
    error,
    token: {orgId, accessLevel, isSuper},
    updating,
    ...moment,
  }),
);
