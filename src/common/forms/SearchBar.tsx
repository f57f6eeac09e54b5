import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Icon} from '../Icon';
import {theme} from '../theme';
import {FramedInput} from './FramedInput';

interface SearchBarProps {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  /** Shown at the end of the bar. */
  after?: ReactNode;
}

export const SearchBar = (input: SearchBarProps) => (
  <FramedInput {...input} style={styles.bar} textStyle={styles.text}>
    <Icon name="search" size={18} color={theme.color.gray2} />
  </FramedInput>
);

const styles = StyleSheet.create({
  bar: {paddingHorizontal: theme.spacing.small, borderRadius: 22},
  text: {minHeight: 42, fontSize: theme.fontSizes.base},
});
