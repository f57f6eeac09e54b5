import {createSelector} from 'reselect';
import {generateUuid} from '@/platform/random';
import type {RootState} from '@/store/rootReducer';

const sltCriticalMetricTrackings = ({criticalFlowTrackings}: RootState) => criticalFlowTrackings;
export const sltCurrentTrackings = (state: RootState) => sltCriticalMetricTrackings(state).criticalTrackings;
const sltDeviceUserSettings = ({device}: RootState) => device;

/** Computed once for each state of the critical flow, so that all who read it get the same moment. */
const sltEventIdsAndTimestamp = createSelector([sltCriticalMetricTrackings], ({flowId}) => ({
  flowId,
  timestamp: Date.now(),
  eventLocalId: generateUuid(),
}));

/**
 * The data that goes with every step of a critical flow: the user, the phone and the flow. It holds no token, code or
 * sign-in link.
 */
export const sltCommonCurrentTrackingData = createSelector(
  [({session}: RootState) => session, sltDeviceUserSettings, sltEventIdsAndTimestamp],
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
