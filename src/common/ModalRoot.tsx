import {useCallback, useEffect, type ComponentType} from 'react';
import {useDispatch} from 'react-redux';
import {hideModalAction} from '../core/modal';
import type {ModalType} from '../core/modalTypes';
import {useTypedSelector} from '../core/storeAccess';
import {getModalProps, getModalType} from '../store/modal';

/** Shows the modal that the store names. No modal outlives it. */
export const ModalRoot = ({components}: {components: {readonly [Type in ModalType]?: ComponentType<never>}}) => {
  const dispatch = useDispatch();
  const type = useTypedSelector(getModalType);
  const props = useTypedSelector(getModalProps);
  const closeModal = useCallback(() => void dispatch(hideModalAction()), [dispatch]);
  useEffect(() => closeModal, [closeModal]);

  const Component = type && (components[type] as ComponentType<{closeModal: () => void}> | undefined);
  return Component ? <Component {...props} closeModal={closeModal} /> : null;
};
