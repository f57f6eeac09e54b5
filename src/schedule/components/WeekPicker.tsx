/*
 * Shows a week as two dates and opens a calendar in which one tap picks another week. Any day is
 * first widened to its Monday and Sunday, both for display and for the answer to the parent. The
 * calendar itself is a modal opened through the store.
 */
import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {Icon} from '../../common/Icon';
import {Text} from '../../common/Text';
import {theme} from '../../common/theme';
import {Touchable} from '../../common/Touchable';
import {dayDateDisplay, getDateKey, momentFromDateKey, type DateKey} from '../../core/dates';
import {hideModalAction, showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {useTypedSelector} from '../../core/storeAccess';
import {noop} from '../../core/values';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {WEEKS_AHEAD} from '../state/availabilityOperations';

/** The first and the last day of the week that holds a day. */
export const weekOf = (date: DateKey): readonly [DateKey, DateKey] => {
  // ISO weeks run from Monday to Sunday in every locale, so a Wednesday gives the Monday before it
  // and the Sunday after it. The clone is there because moment's startOf and endOf change the
  // object they are called on.
  const day = momentFromDateKey(date);
  return [getDateKey(day.clone().startOf('isoWeek')), getDateKey(day.endOf('isoWeek'))];
};

interface WeekPickerProps {
  /** Any day of the week that is shown. */
  initialDate: DateKey;
  onWeekPicked: (from: DateKey, to: DateKey) => void;
}

/** A week, which a tap on any day of a calendar changes. */
export const WeekPicker = ({initialDate, onWeekPicked}: WeekPickerProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // Derived on each render and not kept in state, so the shown week changes only when the parent
  // passes a new initialDate.
  const [from, to] = weekOf(initialDate);

  // Open days run from this week's Monday to the Sunday that ends the week WEEKS_AHEAD weeks
  // later; a value of 2 would open three weeks. The order of the checks matters: add and endOf
  // change first itself, so isBefore must be evaluated before them.
  const isDateBlocked = (day: Moment) => {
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
        // The first tap settles the choice: the day is widened to its week, reported, and the
        // calendar closes. That is why confirmRange has nothing to do.
        onDatesChange: ({startDate}) => {
          onWeekPicked(...weekOf(getDateKey(startDate)));
          dispatch(hideModalAction());
        },
      }),
    );
  return (
    <Touchable onPress={open} style={styles.week}>
      <Text style={styles.text}>
        {dayDateDisplay(momentFromDateKey(from))} {t('to')} {dayDateDisplay(momentFromDateKey(to))}
      </Text>
      <Icon name="calendar" size={20} />
    </Touchable>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  week: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.tiny,
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  text: {flexShrink: 1},
});
