import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';

interface ProgressBarProps {
  /** 0 to 100. */
  percentageFilled?: number;
  height?: number;
  completed?: boolean;
  greyedOut?: boolean;
  children?: ReactNode;
}

export const ProgressBar = ({
  percentageFilled,
  height = 9,
  completed = true,
  greyedOut = false,
  children,
}: ProgressBarProps) => {
  const {gray3, turquoise, yellow} = theme.color;
  const backgroundColor = greyedOut ? gray3 : completed ? turquoise : yellow;
  return (
    <View role="progressbar" aria-valuenow={percentageFilled || 0} style={[styles.track, {height}]}>
      <View style={[styles.fill, {width: `${percentageFilled || 0}%`, backgroundColor}]} />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  track: {
    width: '100%',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.color.gray3,
    borderRadius: 10,
    backgroundColor: theme.color.white,
  },
  fill: {height: '100%', borderRadius: 10},
});
