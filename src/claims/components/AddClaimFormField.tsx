import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

interface AddClaimFormFieldProps {
  headerText: string;
  isRequired?: boolean;
  /** Helps to choose. */
  hint?: string;
  content: ReactNode;
}

export const AddClaimFormField = ({headerText, isRequired, hint, content}: AddClaimFormFieldProps) => (
  <View style={styles.field}>
    <Typography.LabelM color={theme.color.gray1}>
      {headerText}
      {isRequired && <Text style={styles.mark}> *</Text>}
    </Typography.LabelM>
    {hint ? <Typography.BodyS>{hint}</Typography.BodyS> : null}
    {content}
  </View>
);

const styles = StyleSheet.create({
  field: {gap: theme.spacing.tiny},
  mark: {fontFamily: theme.fontFamily.bold, color: theme.color.red},
});
