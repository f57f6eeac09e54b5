import {useEffect, type ReactNode, type Ref} from 'react';
import {Keyboard, ScrollView, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {theme} from '../theme';
import {KeyboardRoom} from './KeyboardRoom';

interface KeyboardScreenProps {
  ref?: Ref<ScrollView>;
  /** Whether the screen has no header. It then keeps clear of the status bar itself. */
  isBare?: boolean;
  /** Whether the form is on its way to the service. What is changed now would be lost when it closes. */
  isSending?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a screen with text fields. It scrolls, and makes room for the keyboard. */
export const KeyboardScreen = ({ref, isBare, isSending = false, style, children}: KeyboardScreenProps) => {
  const {top, bottom} = useSafeAreaInsets();
  useEffect(() => {
    if (isSending) Keyboard.dismiss();
  }, [isSending]);
  return (
    <KeyboardRoom>
      <ScrollView
        ref={ref}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          {paddingTop: (isBare ? top : 0) + theme.spacing.medium, paddingBottom: bottom + theme.spacing.medium},
          style,
          isSending && styles.sending,
        ]}
      >
        {children}
      </ScrollView>
    </KeyboardRoom>
  );
};

const styles = StyleSheet.create({
  content: {flexGrow: 1, gap: theme.spacing.small, paddingHorizontal: theme.spacing.medium},
  sending: {opacity: 0.5, pointerEvents: 'none'},
});
