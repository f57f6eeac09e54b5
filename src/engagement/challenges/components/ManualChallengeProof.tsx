import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {MultiAttachmentField, MultiAttachmentFieldWithCamera} from '@/common/files/MultiAttachmentField';
import {FramedInput} from '@/common/forms/FramedInput';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {noop} from '@/core/values';
import type {useManualProof} from './useManualProof';

const Field = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={styles.field}>
    <Typography.LabelM color={theme.color.navy}>
      {label}
      <Text style={styles.mark}> *</Text>
    </Typography.LabelM>
    {children}
  </View>
);

/** The form for the user's proof of a challenge. Once nothing more can be sent, it shows the proof as it was sent. */
export const ManualChallengeProof = ({proof}: {proof: ReturnType<typeof useManualProof>}) => {
  const {t} = useTranslation();
  const {isOpen, needsPhotos, sent, remarks, setRemarks, photos} = proof;
  return (
    <View style={styles.section}>
      {needsPhotos && (
        <Field label={t('Photo Proof')}>
          {!isOpen && (
            <MultiAttachmentField isViewOnly attachments={sent?.imageLinks ?? []} handleUploadAttachment={noop} />
          )}
          {isOpen && (
            <>
              <Typography.BodyS>{t('Please add photo proof to complete the goal (up to 7 photos)')}</Typography.BodyS>
              <MultiAttachmentFieldWithCamera {...photos.field} />
            </>
          )}
        </Field>
      )}
      <Field label={t('Remarks')}>
        {isOpen ? (
          <FramedInput
            multiline
            value={remarks}
            onChangeText={setRemarks}
            placeholder={t('Leave a remark')}
            accessibilityLabel={t('Remarks')}
          />
        ) : (
          <Typography.BodyM>{sent?.remarks ?? ''}</Typography.BodyM>
        )}
      </Field>
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  section: {gap: spacing.regular, paddingHorizontal: spacing.regular, paddingBottom: spacing.regular},
  field: {gap: spacing.tiny},
  mark: {fontFamily: fontFamily.bold, color: color.red},
});
