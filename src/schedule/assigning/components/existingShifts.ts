import {momentFromDateKey, timeDisplay, type DateKey, type OrgMomenttz} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import {keyBy} from '@/core/values';
import type {Shift} from '@/model/shift';
import type {ShiftCategory} from '@/model/shiftCategory';
import type {DayBuckets} from '@/store/schedule/grid/weekSlots';

// Finds the shifts of a week that a person can be placed on.

export const weekdayIndexOf = (dateKey: DateKey) => momentFromDateKey(dateKey).isoWeekday() - 1;

/** Returns the same key for a shift and its copies on other days. */
const getShiftKey = ({timeStart, timeEnd, color, name}: Shift, momenttz: OrgMomenttz) =>
  JSON.stringify([timeDisplay(momenttz(timeStart)), timeDisplay(momenttz(timeEnd)), color ?? '', name ?? '']);

/**
 * Returns the shifts of the day, and those of other days unless their category is archived.
 * Of several equal shifts it returns only the earliest.
 */
export const getOfferedShifts = (
  days: DayBuckets<Shift>,
  dateKey: DateKey,
  categories: Records<ShiftCategory>,
  momenttz: OrgMomenttz,
): readonly Shift[] => {
  const today = days[weekdayIndexOf(dateKey)] ?? [];
  const offered = days
    .flat()
    .filter(shift => today.includes(shift) || !categories[shift.shiftCategoryId ?? '']?.archivedAt);
  // `keyBy` keeps the last shift of each key: in the reversed list that is the earliest
  const first = keyBy(offered.toReversed(), shift => getShiftKey(shift, momenttz));
  return offered.filter(shift => first[getShiftKey(shift, momenttz)] === shift);
};

/** "0930" matches 09:30. */
const isMatchingShiftTime = (time: string, pattern: string) =>
  time.includes(pattern.length > 2 && !pattern.includes(':') ? `${pattern.slice(0, 2)}:${pattern.slice(2)}` : pattern);

/** Returns a filter that finds shifts by their name, their start, or both times: "09:00 - 17:00". */
export const filterShift = (query: string, momenttz: OrgMomenttz) => {
  const text = query.toLowerCase();
  const [start = '', end = ''] = text.split('-').map(part => part.trim());
  return ({name, timeStart, timeEnd}: Shift) => {
    if (!text || name?.toLowerCase().includes(text)) return true;
    const isAt = (time: string, pattern: string) => isMatchingShiftTime(timeDisplay(momenttz(time)), pattern);
    return text.includes('-') ? isAt(timeStart, start) && isAt(timeEnd, end) : isAt(timeStart, text);
  };
};
