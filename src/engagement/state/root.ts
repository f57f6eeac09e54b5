import type {RootState} from '../../app/rootReducer';

/** The key of the module's state. */
export const ENGAGEMENT = 'engagement';
export const sltEngagementState = (state: RootState) => state[ENGAGEMENT];
export const sltEngagementEntities = (state: RootState) => sltEngagementState(state).entities;
