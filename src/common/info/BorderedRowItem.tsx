import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';

interface BorderedRowItemProps {
  header?: string;
  content?: ReactNode;
}

/** One detail of a record: its name, and its value below. */
export const BorderedRowItem = ({header, content}: BorderedRowItemProps) => (
  <View style={styles.row}>
    {header ? <Typography.LabelM color={theme.color.navy}>{header}</Typography.LabelM> : null}
    {typeof content === 'string' ? <Typography.BodyM>{content}</Typography.BodyM> : content}
  </View>
);

const styles = StyleSheet.create({
  row: {
    gap: theme.spacing.micro,
    paddingVertical: theme.spacing.mini,
    paddingHorizontal: theme.spacing.regular,
    borderTopWidth: 1,
    borderColor: theme.color.gray4,
  },
});
