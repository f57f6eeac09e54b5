import {useEffect} from 'react';
import {AccessibilityInfo, StyleSheet, type TextProps} from 'react-native';
import {Text} from './Text';
import {theme} from './theme';

/** Says what went wrong. Screen readers read it out as soon as it appears. */
export const AlertText = ({children, style}: Pick<TextProps, 'style'> & {children: string}) => {
  useEffect(() => AccessibilityInfo.announceForAccessibility(children), [children]);
  return (
    <Text role="alert" style={[styles.text, style]}>
      {children}
    </Text>
  );
};

const styles = StyleSheet.create({text: {color: theme.color.red}});
