import {createContext, useContext} from 'react';
// eslint-disable-next-line no-restricted-imports -- the app's own text is made of it
import {StyleSheet, Text as PlainText, type TextProps} from 'react-native';
import {theme} from './theme';

const InsideText = createContext(false);

/**
 * Draws every text of the app. The text keeps its size when the user sets a larger font on the phone, since the screens
 * are laid out for that size. A text inside another one inherits its look.
 */
export const Text = ({style, children, ...others}: TextProps) => {
  const isInside = useContext(InsideText);
  return (
    <PlainText
      allowFontScaling={false}
      lineBreakStrategyIOS="hangul-word" // or lines could end within a Korean word
      role={others.onPress && 'link'}
      style={isInside ? style : [styles.text, style]}
      {...others}
    >
      {isInside || typeof children === 'string' ? children : <InsideText value>{children}</InsideText>}
    </PlainText>
  );
};

const styles = StyleSheet.create({text: theme.defaultFontStyle});
