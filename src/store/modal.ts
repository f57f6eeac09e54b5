import type {Action} from 'redux';
import type {RootState} from '../app/rootReducer';
import {HIDE_MODAL, SHOW_MODAL, UPDATE_MODAL} from '../core/modal';
import type {ModalType} from '../core/modalTypes';

interface ModalState {
  readonly type: ModalType | null;
  readonly props: object;
}
const closed: ModalState = {type: null, props: {}};

export const modal = (state = closed, action: Action<string> & {payload?: ModalState}): ModalState => {
  switch (action.type) {
    case SHOW_MODAL:
      return action.payload ?? closed;
    case UPDATE_MODAL:
      return {...state, props: {...state.props, ...action.payload?.props}};
    case HIDE_MODAL:
      return closed;
    default:
      return state;
  }
};

export const getModalType = (state: RootState) => state.modal.type;
export const getModalProps = (state: RootState) => state.modal.props;
