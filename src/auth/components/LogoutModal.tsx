import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {ModalComponent} from '../../common/modals/ModalComponent';
import {logoutUser} from '../state/operations';

export const LogoutModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const signOut = () => {
    void dispatch(logoutUser());
    closeModal();
  };
  return (
    <ModalComponent
      isVisible
      closeModal={closeModal}
      title={t('Confirm logout')}
      subtitle={t('You will not get notified for shifts!')}
      buttonText={t('OK')}
      buttonPress={signOut}
      secondaryButtonText={t('Cancel')}
      secondaryButtonPress={closeModal}
    />
  );
};
