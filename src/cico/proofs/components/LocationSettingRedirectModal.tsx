import {useTranslation} from 'react-i18next';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';
import {modalStyles} from '@/common/modals/modalStyles';
import {Text} from '@/common/Text';
import {openSettings} from '@/core/openSettings';
import {Spacer} from './Spacer';

interface LocationSettingRedirectModalProps {
  title: string;
  subtitle: string;
  /** Must close the modal, which doesn't close by itself. */
  onClose: () => void;
}

export const LocationSettingRedirectModal = ({title, subtitle, onClose}: LocationSettingRedirectModalProps) => {
  const {t} = useTranslation();
  const leave = () => {
    openSettings();
    onClose();
  };
  return (
    <GenericModal title={title} closeModal={onClose}>
      <Text style={modalStyles.text}>{subtitle}</Text>
      <RoundedButton text={t('Go to settings')} onPress={leave} />
      <Spacer />
      <RoundedButton status={ButtonStatus.SECONDARY} text={t('No, thanks')} onPress={onClose} />
    </GenericModal>
  );
};
