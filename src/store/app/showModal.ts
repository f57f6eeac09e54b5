import type {Dispatch} from '@/store/storeAccess';
import {showModalAction, type ModalArguments} from './modalActions';
import type {ModalType} from './modalTypes';

/** Opens a modal from another one that is closing: the first must be gone before the second mounts. */
export const showModal =
  <Type extends ModalType>(type: Type, ...props: ModalArguments<Type>) =>
  async (dispatch: Dispatch) => {
    await new Promise(resolve => setTimeout(resolve, 50));
    return dispatch(showModalAction(type, ...props));
  };
