import {memo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {DatePicker} from '@/common/pickers/DatePicker';
import {getDateKey} from '@/core/dates';
import {sltIsShiftBasedOvertimeCalculation} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {updateTimesheetDateFilter} from '@/store/timesheet/orgTimesheetActions';
import {sltEndDate, sltStartDate} from '@/store/timesheet/orgTimesheetSelectors';
import {useDayRange} from './useDayRange';

const LONGEST_RANGE = 92;

/** Shows the days of the team's timesheet, and lets the manager choose others. Hours that arrive don't draw it again. */
export const OrgDays = memo(function OrgDays() {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isLimited = useTypedSelector(sltIsShiftBasedOvertimeCalculation);
  const [first, last] = [-LONGEST_RANGE, LONGEST_RANGE].map(days => getDateKey(momenttz().add(days, 'days')));
  const range = useDayRange({
    startDate: useTypedSelector(sltStartDate),
    endDate: useTypedSelector(sltEndDate),
    show: days => dispatch(updateTimesheetDateFilter(days)),
    ...(isLimited && {
      isDateBlocked: day => getDateKey(day) < (first ?? '') || getDateKey(day) > (last ?? ''),
      bottomText: t('You can only select up to 92 days of duration'),
    }),
  });
  return <DatePicker {...range} containerStyle={styles.range} />;
});

const styles = StyleSheet.create({
  range: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
});
