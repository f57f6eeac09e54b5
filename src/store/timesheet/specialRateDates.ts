import type {Action} from 'redux';
import type {DateKey} from '@/core/dates';
import {receivedRecords, type ReceivedAction, type Records} from '@/core/entitySlice';
import {oneOffRateDatesSchemaKey, weeklyRateDaysSchemaKey} from '@/model/specialRate';
import {fetchSpecialRateDates} from '@/store/schedule/actions';

/** A weekday that is paid at a special rate, for the sections that it names. */
interface WeeklyRateDay {
  id: string;
  /** Its English name in three letters. */
  day: string;
  SectionWeekends: readonly {sectionId: string}[];
}
/** A single date that is paid at a special rate. */
interface OneOffRateDate {
  /** What day it is. */
  remarks?: string | null;
  id: string;
  date: DateKey;
  name?: string;
  SectionEvents: readonly {sectionId: string}[];
}

interface SpecialRateDatesState {
  readonly weeklyRateDays: Records<WeeklyRateDay>;
  readonly oneOffRateDates: Records<OneOffRateDate>;
}

export const specialRateDates = (
  state: SpecialRateDatesState = {weeklyRateDays: {}, oneOffRateDates: {}},
  action: Action,
): SpecialRateDatesState =>
  fetchSpecialRateDates.success.match(action)
    ? {
        weeklyRateDays: receivedRecords(action as ReceivedAction, weeklyRateDaysSchemaKey) ?? {},
        oneOffRateDates: receivedRecords(action as ReceivedAction, oneOffRateDatesSchemaKey) ?? {},
      }
    : state;
