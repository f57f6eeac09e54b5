import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {dateNoYearRangeDisplay, yearFirstDateDisplay} from '@/core/dates';
import {PayrunPeriodLabels, type PayrunParticipant} from '@/model/payroll';
import type {PayslipSection} from '@/store/claims/payrollSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {DownloadButton} from './DownloadButton';
import {MonthHeading} from './MonthHeading';
import {MyPayslipEmptyState} from './payslipPlaceholders';
import {payslipStyles} from './payslipStyles';

const PayslipBodyItem = ({payslipUrl, Payrun}: PayrunParticipant) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {periodType, timesheetStart: start, timesheetEnd: end, publishedAt} = Payrun;
  const period = start && end ? dateNoYearRangeDisplay(momenttz(start), momenttz(end)) : '-';
  const publishedDate = publishedAt ? yearFirstDateDisplay(momenttz(publishedAt)) : '-';
  return (
    <View style={payslipStyles.row}>
      <View style={payslipStyles.texts}>
        <Typography.BodyS>{t('Period: {{period}}', {period})}</Typography.BodyS>
        <Typography.LabelM color={theme.color.navy} style={styles.title}>
          {t(PayrunPeriodLabels[periodType] ?? '')}
        </Typography.LabelM>
        <Typography.BodyS>{t('Published: {{publishedDate}}', {publishedDate})}</Typography.BodyS>
      </View>
      <DownloadButton payslipUrl={payslipUrl} />
    </View>
  );
};

interface PayslipListProps {
  year: string;
  isLoading: boolean;
  payslipData: readonly PayslipSection[];
  onRefresh: () => void;
}

/** The payslips of a year, month by month, with one for each pay run. */
export const PayslipList = ({year, isLoading, payslipData, onRefresh}: PayslipListProps) =>
  isLoading ? (
    <Spinner />
  ) : (
    <FlatList
      data={payslipData}
      keyExtractor={({month}) => month}
      renderItem={({item: {month, items}}) => (
        <View>
          <MonthHeading month={month} />
          {items.map((payslip, index) => (
            <PayslipBodyItem key={`${payslip.payslipUrl}${index}`} {...payslip} />
          ))}
        </View>
      )}
      refreshing={false}
      onRefresh={onRefresh}
      ListEmptyComponent={<MyPayslipEmptyState year={year} />}
    />
  );

const styles = StyleSheet.create({title: {fontFamily: theme.fontFamily.bold}});
