import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {nearestWholeNumber} from '@/core/values';

interface BreakDisplayProps {
  /** Both in minutes. */
  scheduledBreakDuration: number;
  clockedBreakDuration?: number;
  showClocked?: boolean;
}

/** The break line of a clock card. */
export const BreakDisplay = ({scheduledBreakDuration, clockedBreakDuration = 0, showClocked}: BreakDisplayProps) => {
  const {t} = useTranslation();
  return (
    <View style={styles.row}>
      <View style={styles.dot} />
      <Text style={styles.text}>
        {showClocked
          ? t('You have used {{usedBreakMins}} / {{scheduledBreakDuration}} mins of unpaid break', {
              usedBreakMins: nearestWholeNumber(clockedBreakDuration),
              scheduledBreakDuration,
            })
          : t('Unpaid Break: {{scheduledBreakDuration}}min', {scheduledBreakDuration})}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 10},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: theme.color.turquoise},
  text: {flexShrink: 1, fontSize: 12, color: theme.color.gray2},
});
