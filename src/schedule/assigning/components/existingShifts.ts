import {momentFromDateKey, timeDisplay, type DateKey, type OrgMomenttz} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import {keyBy} from '@/core/values';
import type {Shift} from '@/model/shift';
import type {ShiftCategory} from '@/model/shiftCategory';
import type {DayBuckets} from '@/store/schedule/grid/weekSlots';

// The shifts of a week that somebody can be placed on.

export const weekdayIndexOf = (dateKey: DateKey) => momentFromDateKey(dateKey).isoWeekday() - 1;

/** The same for a shift and its repetitions on other days. */
const getShiftKey = ({timeStart, timeEnd, color, name}: Shift, momenttz: OrgMomenttz) =>
  JSON.stringify([timeDisplay(momenttz(timeStart)), timeDisplay(momenttz(timeEnd)), color ?? '', name ?? '']);

/** Those of the day, and of other days those that are still made. Of several alike the earliest stands for all. */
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
  // the last one of a key wins: read backwards it is the first
  const first = keyBy(offered.toReversed(), shift => getShiftKey(shift, momenttz));
  return offered.filter(shift => first[getShiftKey(shift, momenttz)] === shift);
};

/** "0930" is 09:30. */
const isMatchingShiftTime = (time: string, pattern: string) =>
  time.includes(pattern.length > 2 && !pattern.includes(':') ? `${pattern.slice(0, 2)}:${pattern.slice(2)}` : pattern);

/** Finds a shift by its name, its start, or both its times: "09:00 - 17:00". */
export const filterShift = (query: string, momenttz: OrgMomenttz) => {
  const text = query.toLowerCase();
  const [start = '', end = ''] = text.split('-').map(part => part.trim());
  return ({name, timeStart, timeEnd}: Shift) => {
    if (!text || name?.toLowerCase().includes(text)) return true;
    const isAt = (time: string, pattern: string) => isMatchingShiftTime(timeDisplay(momenttz(time)), pattern);
    return text.includes('-') ? isAt(timeStart, start) && isAt(timeEnd, end) : isAt(timeStart, text);
  };
};
