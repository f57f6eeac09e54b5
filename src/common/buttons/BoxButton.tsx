import {StyleSheet} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

/** Looks like a field of a form. It shows a value, and a press opens the place where the user chooses another one. */
export const BoxButton = ({text, icon, onPress}: {text: string; icon: IconName; onPress?: () => void}) => (
  <Touchable disabled={!onPress} onPress={onPress} style={styles.box}>
    <Text style={styles.text}>{text}</Text>
    <Icon name={icon} size={20} />
  </Touchable>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.tiny,
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  text: {flexShrink: 1},
});
