import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {callService} from '@/core/callService';
import type {AccessPoint} from '@/model/accessPoint';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import type {Dispatch} from '@/store/storeAccess';
import {toastFailures} from '@/store/toastFailures';
import {
  bulkCreateAccessPointsFamily,
  createAccessPointFamily,
  deleteAccessPointFamily,
  deleteAllAccessPointsFamily,
  fetchAccessPoints,
} from './accessPoints';
import {accessPointsApi, type SectionNetworks} from './accessPointsApi';
import {fetchSections} from './actions';

/** @public Adds a single network. */
export const createAccessPoint = (accessPoint: Omit<AccessPoint, 'id'>) => (dispatch: Dispatch) =>
  callService(dispatch, createAccessPointFamily, () => accessPointsApi.create(accessPoint));
/** @public Removes a single network. */
export const deleteAccessPoint = (id: string) => (dispatch: Dispatch) =>
  callService(dispatch, deleteAccessPointFamily, () => accessPointsApi.destroy(id));
/** Returns the new access points, or nothing when the service has refused them. */
export const bulkCreateAccessPoints = (networks: SectionNetworks) => (dispatch: Dispatch) =>
  callService(dispatch, bulkCreateAccessPointsFamily, () => accessPointsApi.bulkCreate(networks));
export const deleteAllAccessPoints = (section: Pick<SectionNetworks, 'sectionId'>) => (dispatch: Dispatch) =>
  callService(dispatch, deleteAllAccessPointsFamily, () => accessPointsApi.destroyAll(section));

const {success: added} = bulkCreateAccessPointsFamily;
const {success: reset} = deleteAllAccessPointsFamily;

/** Loads the sections again. Their records also hold their networks, and the More tab warns of sections without one. */
const refreshSectionsFlow: AppEpic = action$ =>
  action$.pipe(
    filter(action => added.match(action) || reset.match(action)),
    map(() => fetchSections.request()),
  );

export const accessPointEpics = combineEpics(
  requestFlow(fetchAccessPoints, 'newestOnly', (_endpoints, sectionId) => accessPointsApi.list(sectionId)),
  toastFailures(fetchAccessPoints),
  refreshSectionsFlow,
);
