/*
 * Two confirmation modals for setting up Wi-Fi networks, both without state of their own. What
 * happens on confirming comes in as a prop; dismissing only calls `closeModal`.
 */
import {useTranslation} from 'react-i18next';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';
import {ModalComponent} from '@/common/modals/ModalComponent';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';

// The questions that managers are asked while they set up the Wi-Fi networks of an outlet.

interface FinishScanningModalProps {
  closeModal: () => void;
  navigateToSetup: () => void;
}
export const FinishScanningModal = ({closeModal, navigateToSetup}: FinishScanningModalProps) => {
  const {t} = useTranslation();
  // Closes first and navigates second, so the modal has been told to close before the next screen
  // opens.
  const finish = () => {
    closeModal();
    navigateToSetup();
  };
  return (
    <ModalComponent
      isVisible
      closeModal={closeModal}
      title={t('Finish Scanning?')}
      subtitle={t('Remember to scan all of your routers')}
      buttonText={t('Finish')}
      buttonPress={finish}
    />
  );
};

interface ResetNetworkModalProps {
  closeModal: () => void;
  resetNetworks: () => void;
}
export const ResetNetworkModal = ({closeModal, resetNetworks}: ResetNetworkModalProps) => {
  const {t} = useTranslation();
  // The modal closes without waiting for the outcome of the reset, so whoever passes
  // `resetNetworks` has to show progress and failure elsewhere.
  const reset = () => {
    closeModal();
    resetNetworks();
  };
  return (
    <GenericModal exitCross title={t('Reset Networks?')} closeModal={closeModal}>
      <Text style={modalStyles.text}>{t('You are required to reset all networks to add or remove networks')}</Text>
      <RoundedButton long text={t('Reset')} onPress={reset} />
    </GenericModal>
  );
};
