/*
 * Asks an employee to confirm accepting shift requests; cancelling and dismissing both just call
 * `closeModal`.
 */
import {useTranslation} from 'react-i18next';
import {ModalComponent} from '@/common/modals/ModalComponent';

interface AcceptAlertRequestModalProps {
  onRequest: () => void;
  closeModal: () => void;
}

export const AcceptAlertRequestModal = ({onRequest, closeModal}: AcceptAlertRequestModalProps) => {
  const {t} = useTranslation();
  return (
    <ModalComponent
      isVisible
      closeModal={closeModal}
      title={t('Confirm accept request(s)')}
      subtitle={t(
        'Accepting these requests will add you into the shift once it is published! This action cannot be undone!',
      )}
      secondaryButtonText={t('Cancel')}
      secondaryButtonPress={closeModal}
      buttonText={t('OK')}
      buttonPress={() => {
        // The request is started first and not awaited, so the modal closes without knowing its
        // outcome. If `onRequest` throws, the modal stays open.
        onRequest();
        closeModal();
      }}
    />
  );
};
