import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {FramedInput} from '../forms/FramedInput';
import {Text} from '../Text';
import {theme} from '../theme';

interface NoteFieldProps {
  value?: string | null;
  disabled?: boolean;
  onChange: (note: string) => void;
}

/** A field for a manager's note on a slot. */
export const NoteField = ({value, disabled, onChange}: NoteFieldProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{t('NOTES')}</Text>
      <FramedInput
        multiline
        value={value ?? ''}
        editable={!disabled}
        onChangeText={onChange}
        accessibilityLabel={t('NOTES')}
        placeholder={t('Leave a note/remark, e.g. reason for OT or lateness')}
      />
    </View>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  field: {gap: spacing.tiny},
  label: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
});
