/*
 * Holds the Wi-Fi access points in a Redux slice and declares the async actions that list, create
 * and delete them. A table given to `entitySlice` ties each action to its effect: merge, replace,
 * remove or mark as busy. Creations answer with bare access points instead of an `Entities` set,
 * so they have handlers of their own that go through `store`.
 */
import {createUpperCaseAsyncAction} from '../../core/asyncAction';
import {entitySlice, mergeRecords, type Entities, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {keyBy} from '../../core/values';
import {fetchClockableShiftSlot} from '../../store/actions';
import {accessPointsSchemaKey} from '../../store/schemas';

/** A Wi-Fi network registered for a section: its name and the address of one of its routers. */
export interface AccessPoint {
  id: string;
  name: string;
  address: string;
  sectionId: string;
}
interface AccessPointsState extends ListState<AccessPoint> {
  readonly isUpdating: boolean;
}

export const listAccessPoints = createUpperCaseAsyncAction<void, Entities>('ACCESS_POINTS_LIST');
export const createAccessPoint = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_CREATE');
export const bulkCreateAccessPoint = createUpperCaseAsyncAction<void, readonly AccessPoint[]>(
  'ACCESS_POINT_BULK_CREATE',
);
export const deleteAccessPoint = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_DELETE');
export const deleteAllAccessPoints = createUpperCaseAsyncAction('ACCESS_POINTS_DELETE_ALL');

/**
 * Keys the list by id before merging, so access points with the ids "a" and "b" become a record
 * with the keys `a` and `b`.
 */
const store = (state: AccessPointsState, added: readonly AccessPoint[]) =>
  mergeRecords(
    state,
    keyBy(added, ({id}) => id),
  );

export const accessPoints = entitySlice<AccessPoint, AccessPointsState>(accessPointsSchemaKey, {
  initial: {isUpdating: false},
  merge: [fetchClockableShiftSlot.success],
  replace: [listAccessPoints.success, deleteAllAccessPoints.success],
  remove: [deleteAccessPoint.success],
  busy: {isUpdating: [listAccessPoints, createAccessPoint, deleteAccessPoint]},
  on: {
    // The single access point is wrapped in an array so that both kinds of creation share one way
    // into the state.
    [createAccessPoint.success.type]: (state, {payload}: ReceivedAction<AccessPoint>) => store(state, [payload]),
    [bulkCreateAccessPoint.success.type]: (state, {payload}: ReceivedAction<readonly AccessPoint[]>) =>
      store(state, payload),
  },
});
