import {useContext, useEffect, useState} from 'react';
import {AccessibilityInfo, KeyboardAvoidingView, StyleSheet} from 'react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {addToastHost, hideToast, type Toast} from '@/core/toast';
import {FadeIn} from '../FadeIn';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

/** Shows the messages of `showToast` above the tab bar or the keyboard. Every modal has a host of its own. */
export const ToastHost = () => {
  const [toast, setToast] = useState<Toast | null>(null);
  const insets = useContext(SafeAreaInsetsContext);
  useEffect(() => addToastHost(setToast), []);
  useEffect(() => {
    if (typeof toast?.text === 'string') AccessibilityInfo.announceForAccessibility(toast.text);
  }, [toast]);
  if (!toast) return null;
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, {bottom: insets?.bottom}]}>
      <FadeIn style={styles.card} role="alert">
        <Text style={styles.text}>{toast.text}</Text>
        <Touchable onPress={hideToast} style={styles.button}>
          <Text style={styles.buttonText}>{toast.buttonText}</Text>
        </Touchable>
      </FadeIn>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'center', pointerEvents: 'box-none'},
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '92%',
    maxWidth: 480,
    marginBottom: 72,
    paddingLeft: 16,
    borderRadius: 8,
    backgroundColor: theme.color.navy,
  },
  text: {flex: 1, paddingVertical: 12, color: theme.color.white},
  button: {minHeight: 44, minWidth: 56, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center'},
  buttonText: {fontFamily: theme.fontFamily.bold, color: theme.color.turquoise},
});
