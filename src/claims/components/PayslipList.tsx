import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {PayslipRow, PayslipSection} from '@/store/claims/payrollSelectors';
import {DownloadButton} from './DownloadButton';
import {payslipStyles} from './payslipStyles';

const PayslipBodyItem = ({rowRecord}: {rowRecord: PayslipRow}) => {
  const {t} = useTranslation();
  const {timesheetPeriod: period, payPeriodType, publishedDate, payslipUrl} = rowRecord;
  return (
    <View style={payslipStyles.row}>
      <View style={payslipStyles.texts}>
        <Typography.BodyS>{t('Period: {{period}}', {period})}</Typography.BodyS>
        <Typography.LabelM color={theme.color.navy} style={styles.title}>
          {t(payPeriodType)}
        </Typography.LabelM>
        <Typography.BodyS>{t('Published: {{publishedDate}}', {publishedDate})}</Typography.BodyS>
      </View>
      <DownloadButton payslipUrl={payslipUrl} />
    </View>
  );
};

interface PayslipListProps {
  isLoading: boolean;
  payslipData: readonly PayslipSection[];
}

/** The payslips of a year, month by month, with one for each pay run. */
export const PayslipList = ({isLoading, payslipData}: PayslipListProps) =>
  isLoading ? (
    <Spinner />
  ) : (
    <FlatList
      data={payslipData}
      keyExtractor={({month}) => month}
      renderItem={({item: {month, items}}) => (
        <View>
          <View style={payslipStyles.month}>
            <Typography.LabelL role="heading" color={theme.color.navy}>
              {month}
            </Typography.LabelL>
          </View>
          {items.map((row, index) => (
            <PayslipBodyItem key={`${row.payslipUrl}${index}`} rowRecord={row} />
          ))}
        </View>
      )}
    />
  );

const styles = StyleSheet.create({title: {fontFamily: theme.fontFamily.bold}});
