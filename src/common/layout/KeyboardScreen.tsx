import type {ReactNode, Ref} from 'react';
import {KeyboardAvoidingView, ScrollView, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {theme} from '../theme';

interface KeyboardScreenProps {
  ref?: Ref<ScrollView>;
  /** Whether the screen has no header. It then keeps clear of the status bar itself. */
  isBare?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a screen with text fields. It scrolls, and makes room for the keyboard. */
export const KeyboardScreen = ({ref, isBare, style, children}: KeyboardScreenProps) => {
  const {top, bottom} = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScrollView
        ref={ref}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          {paddingTop: (isBare ? top : 0) + theme.spacing.medium, paddingBottom: bottom + theme.spacing.medium},
          style,
        ]}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  content: {flexGrow: 1, gap: theme.spacing.small, paddingHorizontal: theme.spacing.medium},
});
