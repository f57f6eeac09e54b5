import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';

export const Field = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={styles.field}>
    <Typography.LabelM color={theme.color.gray1}>{title}</Typography.LabelM>
    {children}
  </View>
);

const styles = StyleSheet.create({field: {gap: theme.spacing.tiny}});
