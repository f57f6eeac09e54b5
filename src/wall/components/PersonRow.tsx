import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

interface PersonRowProps {
  avatar: ReactNode;
  name: string;
  /** When the person wrote or acknowledged it. */
  time?: string;
  /** Shown at the right. */
  children?: ReactNode;
}

/** The author of a text, or somebody who has read it. */
export const PersonRow = ({avatar, name, time, children}: PersonRowProps) => (
  <View style={styles.row}>
    {avatar}
    <View style={styles.texts}>
      <Typography.LabelM numberOfLines={1} color={theme.color.navy}>
        {name}
      </Typography.LabelM>
      {time ? <Typography.BodyS>{time}</Typography.BodyS> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.mini},
  texts: {flex: 1},
});
