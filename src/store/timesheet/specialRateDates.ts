import type {Action} from 'redux';
import type {DateKey} from '@/core/dates';
import {receivedRecords, type Records} from '@/core/entitySlice';
import {oneOffRateDatesSchemaKey, weeklyRateDaysSchemaKey} from '@/model/specialRate';
import {fetchSpecialRateDatesFamily} from '@/store/schedule/actions';

/** A weekday that is paid at a special rate, for the sections that it names. */
interface WeeklyRateDay {
  id: string;
  /** Its English name in three letters. */
  day: string;
  SectionWeekends: readonly {sectionId: string}[];
}
/** A single date that is paid at a special rate. */
interface OneOffRateDate {
  /** The occasion, such as a public holiday. */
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
  fetchSpecialRateDatesFamily.success.match(action)
    ? {
        weeklyRateDays: receivedRecords(action.payload, weeklyRateDaysSchemaKey) ?? {},
        oneOffRateDates: receivedRecords(action.payload, oneOffRateDatesSchemaKey) ?? {},
      }
    : state;
