import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface BaseCardProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const BaseCard = ({onPress, style, children}: BaseCardProps) => {
  const card = <View style={[styles.card, style]}>{children}</View>;
  return onPress ? <Touchable onPress={onPress}>{card}</Touchable> : card;
};

const styles = StyleSheet.create({
  card: {
    padding: 15,
    paddingBottom: 30,
    borderRadius: 5,
    backgroundColor: theme.color.white,
    boxShadow: '0 1px 5px rgba(0,0,0,0.2)',
  },
});
