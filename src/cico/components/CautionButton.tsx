import type {ComponentProps} from 'react';
import {StyleSheet} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {theme} from '@/common/theme';

/** The button for an action that lies outside the schedule, or that has been requested before. */
export const CautionButton = (props: ComponentProps<typeof RoundedButton>) => (
  <RoundedButton {...props} style={styles.button} fontStyle={styles.text} />
);

const {yellow, navy} = theme.color;
const styles = StyleSheet.create({
  button: {backgroundColor: yellow, borderColor: yellow},
  text: {color: navy},
});
