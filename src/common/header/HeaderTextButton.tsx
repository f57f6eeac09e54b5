import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface HeaderTextButtonProps {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const HeaderTextButton = ({title, onPress, disabled, style}: HeaderTextButtonProps) => (
  <Touchable
    onPress={onPress}
    disabled={disabled}
    testID={`HeaderTextButton-${title}`}
    style={[{minHeight: 44, minWidth: 44, justifyContent: 'center'}, style]}
  >
    <Text style={[styles.title, disabled && styles.disabled]}>{title}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  title: {fontSize: 18},
  disabled: {color: theme.color.gray2},
});
