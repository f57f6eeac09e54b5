import {createUpperCaseAsyncAction} from '@/core/asyncAction';
import {entitySlice, mergeRecords, when, type Entities, type ListState} from '@/core/entitySlice';
import {keyBy} from '@/core/values';
import {accessPointsSchemaKey, type AccessPoint} from '@/model/accessPoint';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';

interface AccessPointsState extends ListState<AccessPoint> {
  readonly isUpdating: boolean;
  /** Why nobody knows which there are. */
  readonly listError?: unknown;
}

/** Asks for those of a section. */
export const fetchAccessPoints = createUpperCaseAsyncAction<string, Entities>('ACCESS_POINTS_LIST');
export const createAccessPointFamily = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_CREATE');
export const bulkCreateAccessPointsFamily = createUpperCaseAsyncAction<void, readonly AccessPoint[]>(
  'ACCESS_POINT_BULK_CREATE',
);
export const deleteAccessPointFamily = createUpperCaseAsyncAction<void, AccessPoint>('ACCESS_POINT_DELETE');
export const deleteAllAccessPointsFamily = createUpperCaseAsyncAction('ACCESS_POINTS_DELETE_ALL');

const store = (state: AccessPointsState, added: readonly AccessPoint[]) =>
  mergeRecords(
    state,
    keyBy(added, ({id}) => id),
  );

/** Those of the section that was listed last, and of the shifts that can be clocked. */
export const accessPoints = entitySlice<AccessPoint, AccessPointsState>(accessPointsSchemaKey, {
  initial: {isUpdating: false},
  merge: [fetchClockableShiftSlot.success],
  replace: [fetchAccessPoints.success, deleteAllAccessPointsFamily.success],
  remove: [deleteAccessPointFamily.success],
  busy: {isUpdating: [fetchAccessPoints, createAccessPointFamily, deleteAccessPointFamily]},
  failure: {listError: [fetchAccessPoints]},
  on: [
    when(fetchAccessPoints.request, () => ({listError: undefined})),
    when(createAccessPointFamily.success, (state, {payload}) => store(state, [payload])),
    when(bulkCreateAccessPointsFamily.success, (state, {payload}) => store(state, payload)),
  ],
});
