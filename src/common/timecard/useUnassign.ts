import {useEffect} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {useTypedSelector} from '../../core/storeAccess';
import {unassignShiftSlot} from '../../schedule/state/shiftSlotOperations';
import {getShiftSlotsList} from '../../store/selectors/shiftSlots';
import {useRemoveScreens} from '../hooks/useRemoveScreens';

/** Gives what takes a person off their seat, once that is confirmed. The screen of an empty seat closes. */
export const useUnassign = (shiftSlotId: string) => {
  const dispatch = useDispatch<Dispatch>();
  const removeScreens = useRemoveScreens();
  const slot = useTypedSelector(state => getShiftSlotsList(state)[shiftSlotId]);
  const isEmpty = slot !== undefined && !slot.userId;
  useEffect(() => {
    if (isEmpty) removeScreens();
  }, [isEmpty, removeScreens]);
  return () => {
    const handleUnassign = () => void dispatch(unassignShiftSlot(shiftSlotId));
    dispatch(showModalAction(ModalTypes.PUBLISHED_UNASSIGN_MODAL, {handleUnassign}));
  };
};
