import {useState, type ComponentProps} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {noop} from '@/core/values';
import type {Photo} from '@/platform/photos';
import {IconButton} from '../buttons/IconButton';
import {Icon} from '../Icon';
import {Spinner} from '../placeholders/Spinner';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {LoadingImage} from './LoadingImage';
import {ModalPickerImageCamera} from './ModalPickerImageCamera';
import {MultiImageViewer} from './MultiImageViewer';

interface AttachmentFieldProps {
  /** The addresses of the pictures. */
  attachments: readonly string[];
  isViewOnly?: boolean;
  /** Shows a spinner in place of the field. */
  isUploading?: boolean;
  /** Returns the function that removes this picture. */
  handleDeleteAttachment?: (address: string) => () => void;
  maxAttachmentNumber?: number;
}

/** The pictures of a form. The form keeps them, and opens a picker when `handleUploadAttachment` is called. */
export const MultiAttachmentField = ({
  attachments,
  isViewOnly,
  isUploading,
  handleUploadAttachment,
  handleDeleteAttachment = () => noop,
  maxAttachmentNumber = 4,
}: AttachmentFieldProps & {handleUploadAttachment: () => void}) => {
  const {t} = useTranslation();
  const [isViewing, setIsViewing] = useState(false);
  if (isUploading) return <Spinner />;
  return (
    <View>
      {!isViewOnly && attachments.length < maxAttachmentNumber && (
        <Touchable onPress={handleUploadAttachment} style={styles.upload}>
          <Icon name="paperclip" size={18} color={theme.color.turquoise} />
          <Text style={styles.uploadText}>{t('Upload')}</Text>
        </Touchable>
      )}
      <ScrollView horizontal contentContainerStyle={styles.pictures}>
        {attachments.map((address, index) => (
          <View key={address}>
            <Touchable accessibilityLabel={`${t('Photo')} ${index + 1}`} onPress={() => setIsViewing(true)}>
              <LoadingImage uri={address} style={styles.picture} />
            </Touchable>
            {!isViewOnly && (
              <IconButton
                name="x-circle"
                small
                accessibilityLabel={`${t('Delete')} ${index + 1}`}
                iconStyle={{color: theme.color.red}}
                onPress={handleDeleteAttachment(address)}
                style={styles.delete}
              />
            )}
          </View>
        ))}
      </ScrollView>
      {isViewing && (
        <MultiImageViewer isVisible imageUrls={attachments.map(url => ({url}))} onClose={() => setIsViewing(false)} />
      )}
    </View>
  );
};

interface FieldWithCameraProps
  extends AttachmentFieldProps, Pick<ComponentProps<typeof ModalPickerImageCamera>, 'imageLibraryOptions'> {
  handleUploadAttachment: (photos: readonly Photo[]) => void;
}

/** The same field with a picker of its own. */
export const MultiAttachmentFieldWithCamera = ({
  handleUploadAttachment,
  imageLibraryOptions,
  ...field
}: FieldWithCameraProps) => {
  const [isPicking, setIsPicking] = useState(false);
  return (
    <>
      <MultiAttachmentField {...field} handleUploadAttachment={() => setIsPicking(true)} />
      <ModalPickerImageCamera
        isOpen={isPicking}
        closeModal={() => setIsPicking(false)}
        handleImageChange={handleUploadAttachment}
        imageLibraryOptions={imageLibraryOptions}
      />
    </>
  );
};

const styles = StyleSheet.create({
  upload: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44},
  uploadText: {color: theme.color.turquoise},
  pictures: {gap: theme.spacing.tiny},
  picture: {width: 125, height: 125, borderRadius: 8, backgroundColor: theme.color.gray5},
  // makes the button visible on any picture
  delete: {position: 'absolute', top: 0, right: 0, borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.7)'},
});
