import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {RedemptionApplicationStatus} from './RedemptionApplicationStatus';

interface StatusWithNoteProps extends ComponentProps<typeof RedemptionApplicationStatus> {
  /** What the status means for the user. */
  note?: string;
}

export const StatusWithNote = ({status, note}: StatusWithNoteProps) => (
  <View style={styles.block}>
    <RedemptionApplicationStatus status={status} />
    {note ? <Typography.BodyS style={styles.note}>{note}</Typography.BodyS> : null}
  </View>
);

const styles = StyleSheet.create({
  block: {gap: theme.spacing.tiny, paddingTop: theme.spacing.micro},
  note: {lineHeight: 20},
});
