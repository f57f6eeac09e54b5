import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import * as day from '@/store/storefront/daySelectors';
import {InstantAssign} from './InstantAssign';
import {NobodyCard, ScheduleCard} from './ScheduleCard';
import {ScheduleMenu} from './ScheduleMenu';
import {ScheduleNow} from './ScheduleNow';

const ScheduleAll = () => {
  const {t} = useTranslation();
  const shiftSlots = useTypedSelector(day.sltShiftSlotsSortedByCheckInAll);
  const time = useTypedSelector(day.sltShiftsAllStartEndTime);
  const numOnBreak = useTypedSelector(day.sltNumOnBreakAll);
  const checkInCountStatus = useTypedSelector(day.sltCheckInCountStatusAll);
  if (!shiftSlots.length) return <NobodyCard text={t('You have not allocated any employees for this day')} />;
  return <ScheduleCard title={t('All Staff')} {...{shiftSlots, time, numOnBreak, checkInCountStatus}} />;
};

const ScheduleSelected = () => {
  const shift = useTypedSelector(day.sltSelectedShift);
  const shiftSlots = useTypedSelector(day.sltSelectedShiftShiftSlots);
  const time = useTypedSelector(day.sltSelectedShiftStartEndTime);
  const numOnBreak = useTypedSelector(day.sltSelectedShiftNumOnBreak);
  const checkInCountStatus = useTypedSelector(day.sltSelectedCheckInCountStatus);
  const isManagerOrOwner = useTypedSelector(sltIsManagerOrOwner);
  return (
    <>
      <ScheduleCard withRoles title={shift?.name ?? ''} {...{shiftSlots, time, numOnBreak, checkInCountStatus}} />
      {isManagerOrOwner && <InstantAssign key={shift?.id} />}
    </>
  );
};

const ScheduleDisplay = () => {
  switch (useTypedSelector(day.sltSelectedShiftId)) {
    case 'now':
      return <ScheduleNow />;
    case 'all':
      return <ScheduleAll />;
    default:
      return <ScheduleSelected />;
  }
};

/** The staff of the day, with tabs to choose which of them are listed. */
export const ScheduleOverview = ({shifts}: {shifts: readonly day.FilledShift[]}) => (
  <View>
    <ScheduleMenu shifts={shifts} />
    <View style={styles.display}>
      <ScheduleDisplay />
    </View>
  </View>
);

const styles = StyleSheet.create({display: {gap: theme.spacing.mini, paddingVertical: theme.spacing.mini}});
