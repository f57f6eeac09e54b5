import {HeaderHeightContext} from '@react-navigation/elements';
import {useContext, type PropsWithChildren} from 'react';
import {KeyboardAvoidingView, StyleSheet} from 'react-native';
import {theme} from '../theme';

/** Fills a screen below its header, if it has one, and makes room for the keyboard. */
export const KeyboardRoom = ({children}: PropsWithChildren) => (
  // it knows only where it lies in the screen, but not how far below the top of the phone that begins
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={useContext(HeaderHeightContext)} style={styles.room}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({room: {flex: 1, backgroundColor: theme.color.white}});
