import {createUpperCaseAsyncAction} from '@/core/asyncAction';
import {entitySlice, mergeRecords, when, type Entities, type ListState} from '@/core/entitySlice';
import {keyBy} from '@/core/values';
import {accessPointsSchemaKey, type AccessPoint} from '@/model/accessPoint';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';

interface AccessPointsState extends ListState<AccessPoint> {
  readonly isUpdating: boolean;
  /** The error of the last load, if it failed. */
  readonly listError?: unknown;
}

/** Lists the access points of a section, by its id. */
export const fetchAccessPoints = createUpperCaseAsyncAction<string, Entities>('ACCESS_POINTS_LIST');
export const createAccessPointFamily = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_CREATE');
export const bulkCreateAccessPointsFamily = createUpperCaseAsyncAction<void, readonly AccessPoint[]>(
  'ACCESS_POINT_BULK_CREATE',
);
export const deleteAccessPointFamily = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_DELETE');
export const deleteAllAccessPointsFamily = createUpperCaseAsyncAction('ACCESS_POINTS_DELETE_ALL');

const withAdded = (state: AccessPointsState, added: readonly AccessPoint[]) =>
  mergeRecords(
    state,
    keyBy(added, ({id}) => id),
  );

/** The access points of the section that was listed last, and those that the user's own shifts need for clocking in. */
export const accessPoints = entitySlice<AccessPoint, AccessPointsState>(accessPointsSchemaKey, {
  initial: {isUpdating: false},
  merge: [fetchClockableShiftSlot.success],
  replace: [fetchAccessPoints.success, deleteAllAccessPointsFamily.success],
  remove: [deleteAccessPointFamily.success],
  busy: {isUpdating: [fetchAccessPoints, createAccessPointFamily, deleteAccessPointFamily]},
  failure: {listError: [fetchAccessPoints]},
  on: [
    when(fetchAccessPoints.request, () => ({listError: undefined})),
    when(createAccessPointFamily.success, (state, {payload}) => withAdded(state, [payload])),
    when(bulkCreateAccessPointsFamily.success, (state, {payload}) => withAdded(state, payload)),
  ],
});
