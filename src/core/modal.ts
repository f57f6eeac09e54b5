import type {Dispatch} from '../app/store';
import {boilerplaterize} from './asyncAction';
import type {ModalProps, ModalType} from './modalTypes';

export const SHOW_MODAL = 'SHOW_MODAL';
export const UPDATE_MODAL = 'UPDATE_MODAL';
export const HIDE_MODAL = 'HIDE_MODAL';

/** A modal that needs no properties opens without. */
type Props<Type extends ModalType> =
  object extends ModalProps<Type> ? [props?: ModalProps<Type>] : [props: ModalProps<Type>];

export const showModalAction = <Type extends ModalType>(type: Type, ...[props]: Props<Type>) =>
  boilerplaterize(SHOW_MODAL, {type, props});
/** Changes what an open modal shows. */
export const updateModalAction = (props: object) => boilerplaterize(UPDATE_MODAL, {props});
export const hideModalAction = () => boilerplaterize(HIDE_MODAL);

/** Opens a modal from another one that is closing: the first must be gone before the second mounts. */
export const showModal =
  <Type extends ModalType>(type: Type, ...props: Props<Type>) =>
  async (dispatch: Dispatch) => {
    await new Promise(resolve => setTimeout(resolve, 50));
    return dispatch(showModalAction(type, ...props));
  };
