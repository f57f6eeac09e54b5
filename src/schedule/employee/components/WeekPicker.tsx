/*
 * Lets the user choose a week through the shared date range modal. The week shown is derived from
 * initialDate on each render and not stored, so a pick becomes visible only when the parent passes
 * the new date back. Weeks run from Monday to Sunday throughout, as the ISO week is used for the
 * display, for the limits and for the result.
 */
import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {BoxButton} from '@/common/buttons/BoxButton';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {dayDateYearRangeDisplay, getDateKey, momentFromDateKey, type DateKey} from '@/core/dates';
import {noop} from '@/core/values';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {WEEKS_AHEAD} from '@/store/schedule/employee/availabilityOperations';

/** Returns the first and the last day of the week that `date` lies in. */
export const weekOf = (date: DateKey): readonly [DateKey, DateKey] => {
  // startOf and endOf change the moment they are called on, hence the clone for the first day. For
  // 2024-03-06, a Wednesday, the result is 2024-03-04 and 2024-03-10.
  const day = momentFromDateKey(date);
  return [getDateKey(day.clone().startOf('isoWeek')), getDateKey(day.endOf('isoWeek'))];
};

interface WeekPickerProps {
  /** Any day of the week that is shown. */
  initialDate: DateKey;
  /**
   * Gets the Monday and the Sunday of the week, whichever day was tapped.
   */
  onWeekPicked: (from: DateKey, to: DateKey) => void;
}

/** Shows a week. A tap opens a calendar, in which any day chooses its week. */
export const WeekPicker = ({initialDate, onWeekPicked}: WeekPickerProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [from, to] = weekOf(initialDate);

  // Allows the current week and the WEEKS_AHEAD weeks after it, up to the last moment of the final
  // Sunday.
  const isDateBlocked = (day: Moment) => {
    // Made anew on each call because add below moves it. The isBefore test has to stay on the
    // left, where it still sees this week's Monday.
    const first = momenttz().startOf('isoWeek');
    return day.isBefore(first) || day.isAfter(first.add(WEEKS_AHEAD, 'weeks').endOf('isoWeek'));
  };
  const open = () =>
    dispatch(
      showModalAction(ModalTypes.DATE_RANGE_PICKER_MODAL, {
        startDate: momenttz(from),
        endDate: momenttz(to).endOf('day'),
        focusedInput: 'startDate',
        range: true,
        confirmRange: noop,
        isDateBlocked,
        // The first tap settles the choice: its date is widened to a full week, handed to the
        // parent, and the modal is closed. That is why confirmRange has nothing to do.
        onDatesChange: ({startDate}) => {
          onWeekPicked(...weekOf(getDateKey(startDate)));
          dispatch(hideModalAction());
        },
      }),
    );
  return (
    <BoxButton
      label={t('Select Week')}
      text={dayDateYearRangeDisplay(momentFromDateKey(from), momentFromDateKey(to), ` ${t('to')} `)}
      icon="calendar"
      onPress={open}
    />
  );
};
