// The questions that staff answer about a shift: one input for each kind. Managers see them read-only.
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {messageOf} from '@/core/apiError';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {getMimeTypeAndExtension} from '@/core/uploads';
import {noop} from '@/core/values';
import type {ShiftFieldAnswer} from '@/model/shiftField';
import type {Photo} from '@/platform/photos';
import {MultiAttachmentFieldWithCamera} from '../files/MultiAttachmentField';
import {useFirebaseBulkUpload} from '../files/useFirebaseBulkUpload';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {BorderedItem} from './BorderedItem';
import {CheckBox} from './CheckBox';
import {RadioMark} from './RadioMark';
import {TextInput} from './TextInput';

interface QuestionProps {
  label: string;
  description?: string | null;
  editable?: boolean;
}
interface InputProps extends QuestionProps {
  value: ShiftFieldAnswer;
  handleUpdate?: (answer: ShiftFieldAnswer) => void;
}

const Question = ({label, description, editable}: QuestionProps) => (
  <View style={styles.question}>
    <Text style={[styles.label, !editable && styles.readOnly]}>{label}</Text>
    {description ? <Text style={styles.description}>{description}</Text> : null}
  </View>
);

export const ShiftFieldInput = ({
  value,
  handleUpdate = noop,
  isNumeric,
  placeholderText,
  ...question
}: InputProps & {isNumeric?: boolean; placeholderText?: string}) => {
  const {t} = useTranslation();
  return (
    <BorderedItem>
      <Question {...question} />
      <TextInput
        multiline
        value={String(value ?? '')}
        onChangeText={handleUpdate}
        editable={question.editable === true}
        keyboardType={isNumeric ? 'numeric' : 'default'}
        placeholder={placeholderText ?? t('Enter response here')}
        accessibilityLabel={question.label}
      />
    </BorderedItem>
  );
};

export const ShiftFieldCheckboxInput = ({value, handleUpdate, ...question}: InputProps) => (
  <BorderedItem style={styles.row}>
    <Question {...question} />
    <CheckBox
      checked={Boolean(value)}
      disabled={!question.editable}
      onPress={handleUpdate}
      accessibilityLabel={question.label}
    />
  </BorderedItem>
);

export const ShiftFieldRadioInput = ({value, handleUpdate, ...question}: InputProps) => {
  const {t} = useTranslation();
  return (
    <BorderedItem>
      <Question {...question} />
      <View role="radiogroup" aria-label={question.label}>
        {[true, false].map(answer => (
          <Touchable
            key={String(answer)}
            accessibilityRole="radio"
            aria-checked={value === answer}
            disabled={!question.editable}
            onPress={() => handleUpdate?.(answer)}
            style={styles.choice}
          >
            <RadioMark isChosen={value === answer} disabled={!question.editable} />
            <Text>{answer ? t('Yes') : t('No')}</Text>
          </Touchable>
        ))}
      </View>
    </BorderedItem>
  );
};

interface UploadProps extends InputProps {
  /** The person who answers. */
  userId: string;
  /** Called with true when an upload starts, and with false when it has succeeded or failed. */
  onUploading?: (isUploading: boolean) => void;
}

export const ShiftFieldUpload = ({
  value,
  handleUpdate = noop,
  userId,
  onUploading = noop,
  ...question
}: UploadProps) => {
  const {t} = useTranslation();
  const [upload, isUploading] = useFirebaseBulkUpload(([link]) => handleUpdate(link ?? null));

  const handleUploadAttachment = async ([photo]: readonly Photo[]) => {
    if (!photo?.uri) return showToast(t('No image selected'));
    const {mimeType, extension} = getMimeTypeAndExtension(photo.uri);
    const uploadPath = `ShiftFieldResponse/${userId}/${new Date().toISOString()}.${extension}`;
    onUploading(true);
    try {
      await upload([{mimeType, uploadPath, filePath: photo.uri}]);
    } catch (error) {
      if (!isCancelled(error)) showToast(messageOf(error));
    } finally {
      onUploading(false);
    }
  };
  const isEmpty = value === null || value === '';
  return (
    <BorderedItem>
      <Question {...question} />
      {isEmpty && !question.editable && (
        <View style={styles.noImage}>
          <Text style={styles.readOnly}>{t('No image uploaded')}</Text>
        </View>
      )}
      <MultiAttachmentFieldWithCamera
        isUploading={isUploading}
        attachments={isEmpty ? [] : [String(value)]}
        maxAttachmentNumber={1}
        isViewOnly={!question.editable}
        handleUploadAttachment={handleUploadAttachment}
        handleDeleteAttachment={() => () => handleUpdate(null)}
      />
    </BorderedItem>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  question: {flexShrink: 1, maxWidth: '100%'},
  label: {fontFamily: fontFamily.semiBold},
  readOnly: {color: color.gray2},
  description: {fontSize: fontSizes.milli, color: color.gray1},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.small},
  choice: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny, minHeight: 44},
  noImage: {alignItems: 'center', justifyContent: 'center', height: 150, backgroundColor: color.gray5},
});
