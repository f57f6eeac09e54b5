import type {Action} from 'redux';
import {getClashingItems, getErrorMsg, isClashError, messageOf} from '@/core/apiError';
import type {AsyncAction} from '@/core/asyncAction';
import {callService} from '@/core/callService';
import {firstReceived, type Entities} from '@/core/entitySlice';
import i18n from '@/core/i18n';
import {makeOnce} from '@/core/makeOnce';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {findNewSlot} from './findArrived';
import {shiftSlotActions} from './shiftSlotActions';
import {shiftSlotClash, type ClashingItems} from './shiftSlotClash';
import {shiftSlotsApi, type ShiftSlotChanges} from './shiftSlotsApi';
import {sltShiftSlotById} from './shiftSlotSelectors';

/** Dispatches a failure, and shows a toast unless the store has opened a modal for it. */
const fail = (failure: Action & {payload: unknown}) => (dispatch: Dispatch, getState: GetState) => {
  if (isCancelled(failure.payload)) return;
  const {modal} = getState();
  dispatch(failure);
  if (getState().modal === modal) showToast(messageOf(failure.payload));
};

/** Gives a slot to a person. If they are busy at that time, `askAnyway` asks the manager whether to go ahead. */
const assign =
  (family: AsyncAction<void, Entities>, call: () => Promise<Entities>, askAnyway: (error: unknown) => Action) =>
  async (dispatch: Dispatch) => {
    dispatch(family.request());
    try {
      dispatch(family.success(await call()));
    } catch (error) {
      if (!isClashError(error)) return dispatch(fail(family.failure(error)));
      dispatch(shiftSlotClash());
      dispatch(askAnyway(error));
    }
  };

/** The ids of the slots that are being given away. In the store they are still open until the service has answered. */
const promised = new Set<string>();
export const isPromised = (shiftSlotId: string) => promised.has(shiftSlotId);
export const promiseSeat = async (shiftSlotId: string, work: () => Promise<unknown>) => {
  promised.add(shiftSlotId);
  try {
    await work();
  } finally {
    promised.delete(shiftSlotId);
  }
};

export const assignShiftSlot =
  (shiftSlotId: string, userId: string, ignoreClash = false) =>
  (dispatch: Dispatch) =>
    promiseSeat(shiftSlotId, () =>
      dispatch(
        assign(
          shiftSlotActions.assignShiftSlot,
          () => shiftSlotsApi.assign(shiftSlotId, {userId, ignoreClash}),
          error =>
            showModalAction(ModalTypes.CLASH_ASSIGN_SLOT_MODAL, {
              id: shiftSlotId,
              userId,
              clashingItems: getClashingItems<ClashingItems>(error),
            }),
        ),
      ),
    );

export const addAndAssignShiftSlot =
  (shiftId: string, roleId: string, userId: string, ignoreClash = false) =>
  (dispatch: Dispatch, getState: GetState) => {
    const before = getState();
    const create = () =>
      makeOnce<Entities>(`slot in ${shiftId} for ${userId}`, {
        fields: roleId,
        make: () => shiftSlotsApi.create(shiftId, roleId, userId, ignoreClash),
        find: () => findNewSlot(before, {shiftId, userId}),
        // nobody works in two roles at once
        change: async arrived => {
          await shiftSlotsApi.unassign(firstReceived<ShiftSlot>(arrived, shiftSlotsSchemaKey)?.id ?? '');
        },
      });
    return dispatch(
      assign(shiftSlotActions.createShiftSlot, create, error =>
        showModalAction(ModalTypes.CLASH_CREATE_MODAL, {
          title: getErrorMsg(error) || i18n.t('Cannot assign user because they have a clashing shift'),
          shiftId,
          userId,
          roleId,
        }),
      ),
    );
  };

/** Adds a slot to the shift for each person. The requests are sent together, and each may fail on its own. */
export const addAndAssignMultiple =
  (shiftId: string, assignments: readonly {userId: string; roleId: string}[]) => async (dispatch: Dispatch) => {
    await Promise.all(assignments.map(({roleId, userId}) => dispatch(addAndAssignShiftSlot(shiftId, roleId, userId))));
  };

export const unassignShiftSlot = (shiftSlotId: string) => async (dispatch: Dispatch, getState: GetState) => {
  const {request, success, failure} = shiftSlotActions.unassignShiftSlot;
  dispatch(request());
  const {userId: unassignedUserId} = sltShiftSlotById(getState(), {shiftSlotId});
  try {
    dispatch(success(await shiftSlotsApi.unassign(shiftSlotId), {unassignedUserId}));
  } catch (error) {
    dispatch(fail(failure(error)));
  }
};

/** Resolves to the changed records, or to nothing when they could not be saved. */
export const updateShiftSlot = (shiftSlotId: string, changes: ShiftSlotChanges) => async (dispatch: Dispatch) => {
  const {request, success, failure} = shiftSlotActions.updateShiftSlot;
  dispatch(request());
  try {
    const entities = await shiftSlotsApi.update(shiftSlotId, changes);
    showToast(i18n.t('Changes saved.'));
    dispatch(success(entities));
    return entities;
  } catch (error) {
    if (isCancelled(error)) return undefined;
    showToast(i18n.t('Failed to save changes.'));
    dispatch(failure(error));
    return undefined;
  }
};

/** Tells the service which of their slots the user has seen. */
export const readShiftSlots = (readUpdates: readonly string[]) => (dispatch: Dispatch) =>
  callService(dispatch, shiftSlotActions.readShiftSlots, async () => {
    await shiftSlotsApi.bulkReadUpdate(readUpdates, false);
    return readUpdates;
  });

export const fetchOwnClockableShiftSlots =
  (callWith = callService) =>
  (dispatch: Dispatch) =>
    callWith(dispatch, shiftSlotActions.fetchClockableShiftSlot, shiftSlotsApi.listOwnClockableShiftSlots);

export const showShiftSlot = (shiftSlotId: string) => (dispatch: Dispatch) =>
  callService(dispatch, shiftSlotActions.showShiftSlotRequest, () => shiftSlotsApi.show(shiftSlotId), shiftSlotId);
