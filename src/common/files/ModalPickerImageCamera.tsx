import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {messageOf} from '@/core/apiError';
import {wait} from '@/core/retry';
import {showToast} from '@/core/toast';
import {pickPhotos, takePhoto, type Photo} from '@/platform/photos';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import {requestCameraPermission} from '../hooks/permissions';
import {GenericModal} from '../modals/GenericModal';
import {theme} from '../theme';

interface ModalPickerImageCameraProps {
  isOpen: boolean;
  closeModal: () => void;
  /** Its promise is waited for: if it fails, the user is told why. */
  handleImageChange: (photos: readonly Photo[]) => unknown;
  imageLibraryOptions?: {selectionLimit?: number};
}

/** How long the modal takes to close, in milliseconds. Until then the phone can't open its own screens. */
const CLOSING_TIME = 500;

/** Lets the user choose photos from the phone's library, or take one. */
export const ModalPickerImageCamera = ({
  isOpen,
  closeModal,
  handleImageChange,
  imageLibraryOptions,
}: ModalPickerImageCameraProps) => {
  const {t} = useTranslation();
  if (!isOpen) return null;

  const takeFrom = (source: () => Promise<readonly Photo[]>) => async () => {
    closeModal();
    await wait(CLOSING_TIME);
    try {
      const photos = await source();
      if (photos.length) await handleImageChange(photos);
    } catch (error) {
      showToast(messageOf(error));
    }
  };
  const camera = async () => ((await requestCameraPermission()) ? takePhoto() : []);

  return (
    <GenericModal exitCross closeModal={closeModal} title={t('Select Photo')}>
      <View style={{gap: theme.spacing.mini}}>
        <RoundedButton
          text={t('Choose from Library')}
          onPress={takeFrom(() => pickPhotos(imageLibraryOptions?.selectionLimit))}
        />
        <RoundedButton status={ButtonStatus.SECONDARY} text={t('Take Photo')} onPress={takeFrom(camera)} />
      </View>
    </GenericModal>
  );
};
