import {createContext, useContext} from 'react';
// eslint-disable-next-line no-restricted-imports -- the one place that takes it
import {StyleSheet, Text as PlainText, type TextProps} from 'react-native';
import {theme} from './theme';

const InsideText = createContext(false);

/**
 * Every text of the app. It keeps its size when the phone's font size is raised: the screens are laid out for it.
 * A text inside another one looks like it, but for its own style.
 */
export const Text = ({style, children, ...others}: TextProps) => {
  const isInside = useContext(InsideText);
  return (
    <PlainText allowFontScaling={false} style={isInside ? style : [styles.text, style]} {...others}>
      {isInside || typeof children === 'string' ? children : <InsideText value>{children}</InsideText>}
    </PlainText>
  );
};

const styles = StyleSheet.create({text: theme.defaultFontStyle});
