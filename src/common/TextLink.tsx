import {StyleSheet, type StyleProp, type TextStyle} from 'react-native';
import {Text} from './Text';
import {theme} from './theme';
import {Touchable, type TouchableProps} from './Touchable';

interface TextLinkProps extends Pick<
  TouchableProps,
  'onPress' | 'accessibilityLabel' | 'accessibilityRole' | 'style' | 'testID'
> {
  text: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A turquoise text to press. */
export const TextLink = ({text, textStyle, style, ...others}: TextLinkProps) => (
  <Touchable accessibilityRole="link" style={[styles.link, style]} {...others}>
    <Text style={[styles.text, textStyle]}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  link: {minWidth: 44, minHeight: 44, justifyContent: 'center'},
  text: {textAlign: 'center', fontFamily: theme.fontFamily.semiBold, color: theme.color.turquoise},
});
