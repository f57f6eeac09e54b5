/*
 * Shows a start and an end time with the duration between them, and opens a time dialog to change
 * either. Each shown time is picked from layers: a pending request comes before the user's
 * override, which comes before the given time. A second pair of times leaves the requests out and
 * serves to count the days between start and end. The only state is which side is being picked; a
 * picked time goes to the caller and returns through the props.
 */
import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {
  dateDiffDisplay,
  timeDisplay,
  timeDurationLongDisplay,
  twelveHoursDisplay,
  type OrgMomenttz,
} from '@/core/dates';
import {EditAttendanceRequestStatuses, type EditAttendanceRequest} from '@/model/editAttendanceRequest';
import {WorkMoreRequestStatuses, type WorkMoreRequest} from '@/model/workMoreRequest';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {TimePickerComponent} from './TimePickerComponent';

type Time = string | null | undefined;

interface TimeOverrideProps {
  headerText: string;
  /** The time at which the dialog starts when the start or end is missing. */
  shiftDate?: Moment;
  startTime?: Time;
  endTime?: Time;
  /** Receive the picked time, on the same day as the shown one. */
  updateStartTime: (time: Moment) => void;
  updateEndTime: (time: Moment) => void;
  /** Whether the times can be changed. */
  override: boolean;
  /** The times that the user has picked instead of the given ones. */
  startTimeOverride?: Time;
  endTimeOverride?: Time;
  /**
   * Makes `startTimeOverride` count even when it is empty, in which case no start is shown unless
   * a pending edit supplies one.
   */
  startTimeOverridden?: boolean;
  endTimeOverridden?: boolean;
  /**
   * Affects only the colour of the start, not which time is shown.
   */
  isInitialStartTimeOverrided?: boolean;
  isInitialEndTimeOverrided?: boolean;
  /**
   * Replaces an empty duration between two present times with a message.
   */
  warnIfStartOverEnd?: boolean;
  /** Requests that the manager has yet to decide on. Their times are shown instead. */
  workMoreRequest?: Pick<WorkMoreRequest, 'status' | 'time'>;
  editAttendanceRequest?: Pick<EditAttendanceRequest, 'status' | 'clockInTime' | 'clockOutTime'>;
}

const {color, fontFamily, fontSizes, spacing} = theme;

/**
 * An empty or missing time stays undefined, so no moment is built for it.
 */
const momentOf = (time: Time, momenttz: OrgMomenttz) => (time ? momenttz(time) : undefined);

/** Shows a start and an end time, which can be changed, and how long it is between them. */
export const TimeOverride = ({
  headerText,
  shiftDate,
  startTime,
  endTime,
  updateStartTime,
  updateEndTime,
  override,
  startTimeOverride,
  endTimeOverride,
  startTimeOverridden = false,
  endTimeOverridden = false,
  isInitialStartTimeOverrided = false,
  isInitialEndTimeOverrided = false,
  warnIfStartOverEnd = false,
  workMoreRequest,
  editAttendanceRequest,
}: TimeOverrideProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // Undefined while the dialog is closed.
  const [picked, setPicked] = useState<'start' | 'end'>();

  const workMore = workMoreRequest?.status === WorkMoreRequestStatuses.PENDING ? workMoreRequest : undefined;
  const edit =
    editAttendanceRequest?.status === EditAttendanceRequestStatuses.PENDING ? editAttendanceRequest : undefined;
  const chosenStart = startTimeOverridden ? startTimeOverride : startTime;
  const chosenEnd = endTimeOverridden ? endTimeOverride : endTime;
  // A pending edit decides the start even if it has no clock-in time. The end instead falls
  // through: the time of the extra work, then the edit's clock-out time, then the chosen end.
  const start = momentOf(edit ? edit.clockInTime : chosenStart, momenttz);
  const end = momentOf(workMore?.time ?? edit?.clockOutTime ?? chosenEnd, momenttz);

  // The order matters: a pending time is red even where editing is off, and an overridden one is
  // turquoise only where editing is on.
  const inkOf = (isPending: boolean, isOverridden: boolean) => {
    if (isPending) return color.red;
    if (!override) return color.gray3;
    return isOverridden ? color.turquoise : color.navy;
  };
  const startInk = inkOf(
    Boolean(edit),
    Boolean(startTimeOverride) || startTimeOverridden || isInitialStartTimeOverrided,
  );
  // An edit without a clock-out time leaves the end in its usual colour, since the end shown is
  // then not the edit's.
  const endInk = inkOf(
    Boolean(workMore ?? edit?.clockOutTime),
    Boolean(endTimeOverride) || endTimeOverridden || isInitialEndTimeOverrided,
  );

  const duration = start && end ? timeDurationLongDisplay(start, end) : '';
  // Two present times with an empty duration are taken to be in the wrong order.
  const isOutOfOrder = Boolean(warnIfStartOverEnd && start && end && !duration);
  // Grey comes first here, so where editing is off even the message about the order is not red.
  const durationInk = () => {
    if (!override) return color.gray3;
    if (isOutOfOrder) return color.red;
    return startTimeOverridden || endTimeOverridden ? color.turquoise : color.navy;
  };

  const [effectiveStart, effectiveEnd] = [momentOf(chosenStart, momenttz), momentOf(chosenEnd, momenttz)];
  const isComplete = endTime && effectiveStart && effectiveEnd;
  // Stays empty unless the end is after the start, and an empty value hides the button beside the
  // end time.
  const daysOver =
    isComplete && effectiveEnd.isAfter(effectiveStart) ? dateDiffDisplay(effectiveStart, effectiveEnd) : '';
  const explain = () => dispatch(showModalAction(ModalTypes.PLUS_ONE_MODAL, {time: twelveHoursDisplay(end), daysOver}));

  // Called as a function, not rendered as a component: a component defined in here would be a new
  // type on each render, and React would mount its button anew.
  const timeButton = (side: 'start' | 'end', time: Moment | undefined, ink: string, label: string) => (
    <Touchable
      accessibilityLabel={`${label} ${timeDisplay(time)}`}
      disabled={!override}
      onPress={() => setPicked(side)}
      style={styles.time}
    >
      <Text style={[styles.digits, {color: ink}]}>{timeDisplay(time)}</Text>
    </Touchable>
  );
  // The dialog falls back to `shiftDate` when the picked side has no time, and draws nothing if
  // that is missing too. It calls `closeModal` before `onDateChange`, but still holds the handler
  // from the render in which it was open, so a picked end reaches `updateEndTime` although
  // `picked` has been cleared.
  return (
    <View>
      <View style={styles.heading}>
        <Text style={styles.title}>{headerText}</Text>
        {!workMore && (
          <Text style={[styles.duration, {color: durationInk()}]}>
            {isOutOfOrder ? t('End time must be after start time') : duration}
          </Text>
        )}
      </View>
      <View style={styles.times}>
        {timeButton('start', start, startInk, t('Start'))}
        <Text>{t('to')}</Text>
        <View style={styles.end}>
          {timeButton('end', end, endInk, t('End'))}
          {daysOver ? (
            <Touchable hitSlop={8} onPress={explain} style={styles.daysOver}>
              <Text style={{color: endInk}}>{daysOver}</Text>
            </Touchable>
          ) : null}
        </View>
      </View>
      {override && (
        <TimePickerComponent
          isVisible={picked !== undefined}
          date={(picked === 'end' ? end : start) ?? shiftDate}
          onDateChange={picked === 'end' ? updateEndTime : updateStartTime}
          closeModal={() => setPicked(undefined)}
        />
      )}
    </View>
  );
};

/**
 * The day count is positioned absolutely, so the end time does not move when it appears.
 */
const styles = StyleSheet.create({
  heading: {flexDirection: 'row', justifyContent: 'space-between', gap: spacing.mini},
  title: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
  duration: {flexShrink: 1, textAlign: 'right'},
  times: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly'},
  time: {width: 110, height: 75, alignItems: 'center', justifyContent: 'center'},
  digits: {fontSize: 30},
  end: {flexDirection: 'row', alignItems: 'center'},
  daysOver: {position: 'absolute', right: -14, minHeight: 28, justifyContent: 'center'},
});
