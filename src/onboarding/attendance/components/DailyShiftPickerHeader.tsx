/*
 * Draws the heading of the fixed week with the same column styles as the rows, so that a change of
 * width moves both together.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {dailyShiftColumns} from './dailyShiftColumns';

export const DailyShiftPickerHeader = () => {
  const {t} = useTranslation();
  const {navy, turquoise} = theme.color;
  return (
    <View style={[dailyShiftColumns.row, styles.heading, {borderColor: turquoise}]}>
      <Typography.LabelS color={navy} style={dailyShiftColumns.day}>
        {t('Day')}
      </Typography.LabelS>
      <Typography.LabelS color={navy} style={[dailyShiftColumns.timing, styles.centred]}>
        {t('Timing')}
      </Typography.LabelS>
      <Typography.LabelS color={navy} style={dailyShiftColumns.breakTime}>
        {t('Break')}
      </Typography.LabelS>
    </View>
  );
};

/**
 * Only the timing title is centred, because the time fields below it are centred in their column
 * too.
 */
const styles = StyleSheet.create({
  heading: {paddingBottom: theme.spacing.tiny, borderBottomWidth: 2},
  centred: {textAlign: 'center'},
});
