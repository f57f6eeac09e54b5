import {StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';

/** Returns undefined for 0, so that no badge is shown. */
export const getBadgeText = (count: number) => (count > 99 ? '99+' : count ? String(count) : undefined);

interface BadgeIconProps {
  text: string;
  fontSize: number;
  height: number;
  width: number;
  /** The distance from the right edge of the card. */
  right?: number;
}

/** A red badge at the upper right corner of a card. */
export const BadgeIcon = ({text, fontSize, height, width, right = -3}: BadgeIconProps) => (
  <View style={[styles.badge, {height, minWidth: width, right}]}>
    <Text style={[styles.text, {fontSize, lineHeight: height - 2}]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -5,
    zIndex: 100,
    elevation: 100,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: theme.color.red,
  },
  text: {fontFamily: theme.fontFamily.bold, color: theme.color.white},
});
