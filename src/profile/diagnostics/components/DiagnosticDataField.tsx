import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

interface DiagnosticDataFieldProps {
  name: string;
  value?: string | null;
  children?: ReactNode;
}

/** One fact about the phone. */
export const DiagnosticDataField = ({name, value, children}: DiagnosticDataFieldProps) => (
  <View style={styles.row}>
    <Text style={styles.name}>{name}</Text>
    {value ? (
      <Text selectable style={styles.value}>
        {value}
      </Text>
    ) : null}
    {children}
  </View>
);

/** A tick if the phone has what the row names, or else a cross. */
export const PermissionStatusIcon = ({enabled}: {enabled: boolean}) => {
  const {t} = useTranslation();
  return (
    <View role="img" accessibilityLabel={enabled ? t('Yes') : t('No')}>
      <Icon name={enabled ? 'check' : 'x'} size={24} color={enabled ? color.turquoise : color.red} />
    </View>
  );
};

/** A button that is only as wide as its text, so that the name of the row fits beside it. */
export const SmallButton = (button: {text: string; onPress: () => void}) => (
  <RoundedButton {...button} style={styles.button} />
);

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.small, minHeight: 44},
  name: {flexShrink: 1, fontFamily: fontFamily.semiBold},
  button: {width: 'auto'},
  value: {flexShrink: 1, textAlign: 'right', color: color.gray1},
});
