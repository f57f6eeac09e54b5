import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {ModalComponent} from '@/common/modals/ModalComponent';
import {logoutUser} from '@/store/auth/operations';
import type {Dispatch} from '@/store/storeAccess';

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
