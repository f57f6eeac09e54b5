/*
 * Wraps its children in the base modal with a close callback that does nothing, so the children
 * must bring their own way out.
 */
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {BaseModal} from '@/common/modals/BaseModal';
import {noop} from '@/core/values';

/** A modal that only its own buttons close. */
export const DisabledBackdropPressModal = ({children}: {children: ReactNode}) => (
  <BaseModal closeModal={noop} modalStyle={styles.card}>
    <ScrollView style={styles.content} contentContainerStyle={styles.column}>
      {children}
    </ScrollView>
  </BaseModal>
);

/**
 * The scroll view is as high as its content and shrinks when space is short.
 */
const styles = StyleSheet.create({
  card: {paddingHorizontal: 0, borderRadius: 20},
  content: {flexGrow: 0, flexShrink: 1},
  column: {alignItems: 'center', paddingHorizontal: 34},
});
