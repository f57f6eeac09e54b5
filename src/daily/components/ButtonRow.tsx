import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {StopWatch} from '@/common/info/StopWatch';
import {theme} from '@/common/theme';
import {timeDisplay} from '@/core/dates';
import {isBreakRecord} from '@/store/cico/cicoActionTypes';
import type {RootState} from '@/store/rootReducer';
import {BreakButton, ClockButton, type ClockButtonProps} from './clockButtons';

/** Which of two buttons waits for the service, when the clock action under way is about one of the records. */
const sltAwaited = ({cico}: RootState, ids: readonly (string | null | undefined)[]) => {
  const id = cico.shiftSlotId || cico.shiftRecordId || cico.clockRequestId;
  if (!cico.isSubmitting || !id || !ids.includes(id)) return undefined;
  return isBreakRecord(cico.actionType) ? 'break' : 'clock';
};

interface ButtonRowProps extends Omit<ClockButtonProps, 'isBusy'> {
  /** What the clock flow may know the card by. */
  ids: readonly (string | null | undefined)[];
  /** When the running break began, in the organisation's zone. */
  breakTimeStart?: Moment;
  onBreak: () => void;
}

/** What to do next. A break has to end before the clock button is there again. */
export const ButtonRow = ({ids, breakTimeStart, onBreak, ...clock}: ButtonRowProps) => {
  const {t} = useTranslation();
  const awaited = useTypedSelector(state => sltAwaited(state, ids));
  return (
    <View style={styles.buttons}>
      {breakTimeStart && (
        <StopWatch
          timeStart={breakTimeStart}
          descriptionText={t('{{startBreakTime}} - now', {startBreakTime: timeDisplay(breakTimeStart)})}
        />
      )}
      <View style={styles.row}>
        {!breakTimeStart && <ClockButton {...clock} isBusy={awaited === 'clock'} />}
        {!clock.clockOutRecord && (
          <BreakButton
            clockInRecord={clock.clockInRecord}
            ongoingBreak={Boolean(breakTimeStart)}
            onBreak={onBreak}
            isBusy={awaited === 'break'}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: {gap: theme.spacing.mini},
  row: {flexDirection: 'row', gap: theme.spacing.mini},
});
