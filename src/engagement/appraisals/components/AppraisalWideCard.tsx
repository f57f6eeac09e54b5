import type {ComponentProps, ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

interface AppraisalWideCardProps {
  headerText?: string;
  /** Replaces `headerText`. */
  customHeader?: ReactNode;
  customBody?: ReactNode;
  buttonProps?: ComponentProps<typeof RoundedButton>;
  /** Has wider margins, for the home screen. */
  mainPageCard?: boolean;
}

export const AppraisalWideCard = ({
  headerText,
  customHeader,
  customBody,
  buttonProps,
  mainPageCard = false,
}: AppraisalWideCardProps) => {
  const {t} = useTranslation();
  return (
    <View style={[styles.card, mainPageCard && styles.roomy]}>
      {customHeader ?? (headerText ? <Text style={styles.header}>{t(headerText)}</Text> : null)}
      {customBody}
      {buttonProps && <RoundedButton {...buttonProps} />}
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.mini,
    padding: spacing.mini,
    borderRadius: 7,
    backgroundColor: color.white,
    boxShadow: '0 1px 5px rgba(0,0,0,0.2)',
  },
  roomy: {padding: spacing.medium},
  header: {textAlign: 'center', fontFamily: fontFamily.bold},
});
