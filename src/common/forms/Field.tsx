import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';

interface FieldProps {
  title: string;
  /** What is missing or wrong. */
  hint?: string;
  children: ReactNode;
}

/** A control of a form, with a title above it. */
export const Field = ({title, hint, children}: FieldProps) => (
  <View style={styles.field}>
    <View style={styles.heading}>
      <Typography.LabelM color={theme.color.gray1} style={styles.title}>
        {title}
      </Typography.LabelM>
      {hint ? <Typography.BodyS color={theme.color.red}>{hint}</Typography.BodyS> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  field: {gap: theme.spacing.tiny},
  heading: {flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing.tiny},
  title: {flexShrink: 1},
});
