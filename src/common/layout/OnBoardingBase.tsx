import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Text} from '../Text';
import {theme} from '../theme';

interface OnBoardingBaseProps {
  titleText: string;
  text?: string;
  isShortSubText?: boolean;
  /** Whether a header keeps the screen clear of the status bar. */
  hasHeader?: boolean;
  childrenStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The layout of the screens for signing in and signing up. */
export const OnBoardingBase = ({
  titleText,
  text,
  isShortSubText,
  hasHeader,
  childrenStyle,
  children,
}: OnBoardingBaseProps) => {
  const {top, bottom} = useSafeAreaInsets();
  return (
    <View
      style={[styles.screen, {paddingTop: (hasHeader ? 0 : top) + 34, paddingBottom: bottom + theme.spacing.small}]}
    >
      {titleText ? (
        <Text role="heading" style={styles.title}>
          {titleText}
        </Text>
      ) : null}
      {text ? <Text style={[styles.text, isShortSubText && styles.shortText]}>{text}</Text> : null}
      <View style={[styles.children, childrenStyle]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, paddingHorizontal: theme.spacing.medium, backgroundColor: theme.color.white},
  title: {fontFamily: theme.fontFamily.semiBold, fontSize: 36},
  text: {fontSize: 15, color: theme.color.gray2},
  shortText: {fontSize: 20},
  children: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
