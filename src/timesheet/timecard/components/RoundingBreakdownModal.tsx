import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {GenericModal} from '@/common/modals/GenericModal';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {RoundingBreakdownRow} from '@/store/timesheet/timecard/rounding';

interface RoundingBreakdownModalProps {
  closeModal: () => void;
  roundingBreakdowns: readonly RoundingBreakdownRow[];
}

/** Explains how the recorded times and the break were rounded to those that count. */
export const RoundingBreakdownModal = ({closeModal, roundingBreakdowns}: RoundingBreakdownModalProps) => {
  const {t} = useTranslation();
  const labelled = (label: string, value: string) => (
    <View style={styles.column}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
  return (
    <GenericModal exitCross title={t('Rounding Breakdown')} closeModal={closeModal}>
      {roundingBreakdowns.map(({timeclockType, roundedTime, actualTime, roundingFormula}) => (
        <View key={timeclockType} style={styles.block}>
          <Text role="heading" style={styles.value}>
            {t(timeclockType)}
          </Text>
          <View style={styles.row}>
            {labelled(t('Round Time'), roundedTime)}
            <View style={styles.divider} />
            {labelled(t('Actual Time'), actualTime)}
          </View>
          <Text style={styles.label}>{t('Formula')}</Text>
          <Text style={styles.formula}>{roundingFormula}</Text>
        </View>
      ))}
    </GenericModal>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  block: {gap: spacing.tiny, paddingVertical: spacing.mini, borderTopWidth: 1, borderColor: color.gray4},
  row: {flexDirection: 'row', gap: spacing.small},
  column: {flex: 1},
  divider: {width: 3, backgroundColor: color.gray4},
  label: {fontSize: fontSizes.milli, color: color.gray1},
  value: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  formula: {color: color.gray1},
});
