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

/** Returns which button waits for the service, if the clock action on its way belongs to a record with one of the ids. */
const sltAwaited = ({cico}: RootState, ids: readonly (string | null | undefined)[]) => {
  const id = cico.shiftSlotId || cico.shiftRecordId || cico.clockRequestId;
  if (!cico.isSubmitting || !id || !ids.includes(id)) return undefined;
  return isBreakRecord(cico.actionType) ? 'break' : 'clock';
};

interface ButtonRowProps extends Omit<ClockButtonProps, 'isBusy'> {
  /** The ids by which the clock flow may know the card's shift. */
  ids: readonly (string | null | undefined)[];
  /** The start of the running break, in the organisation's time zone. */
  breakTimeStart?: Moment;
  onBreak: () => void;
}

/** The buttons for the next clock action. During a break there is only the one that ends it. */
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
