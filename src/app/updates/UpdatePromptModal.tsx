import {useTranslation} from 'react-i18next';
import {GenericModal} from '@/common/modals/GenericModal';
import {notify} from '@/core/notify';
import {buildConfig} from '@/platform/buildConfig';
import {openAddress} from '@/platform/links';
import {getPlatform} from '@/platform/platform';

/** Opens the app's page in the phone's own store. */
export const openRostivaPlayAppStore = () =>
  openAddress(getPlatform() === 'ios' ? buildConfig.APP_STORE_URL : buildConfig.PLAY_STORE_URL);

interface UpdatePromptModalProps {
  closeModal: () => void;
  title?: string;
  descriptionText?: string;
  buttonText?: string;
}

/** Asks the user to update the app, since the service no longer accepts this version. */
export const UpdatePromptModal = ({closeModal, title, descriptionText, buttonText}: UpdatePromptModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={title ?? t('We have upgraded for you!')}
      description={descriptionText ?? t('Please update your Rostiva version to enjoy the latest improvements.')}
      buttonText={buttonText ?? t('Update')}
      buttonPress={() => void openRostivaPlayAppStore().catch(notify)}
    />
  );
};
