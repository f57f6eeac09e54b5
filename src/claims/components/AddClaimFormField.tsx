import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

interface AddClaimFormFieldProps {
  title: string;
  isRequired?: boolean;
  /** Explains what to choose. */
  hint?: string;
  children: ReactNode;
}

export const AddClaimFormField = ({title, isRequired, hint, children}: AddClaimFormFieldProps) => (
  <View style={styles.field}>
    <Typography.LabelM color={theme.color.gray1}>
      {title}
      {isRequired && <Text style={styles.mark}> *</Text>}
    </Typography.LabelM>
    {hint ? <Typography.BodyS>{hint}</Typography.BodyS> : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  field: {gap: theme.spacing.tiny},
  mark: {fontFamily: theme.fontFamily.bold, color: theme.color.red},
});
