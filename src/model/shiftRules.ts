/** The days of the week, by the names that the service uses, with their short names for the screen. */
export const DAYS = {
  monday: 'Mon',
  tuesday: 'Tue',
  wednesday: 'Wed',
  thursday: 'Thu',
  friday: 'Fri',
  saturday: 'Sat',
  sunday: 'Sun',
} as const;
export type Day = keyof typeof DAYS;
export const getDayShortName = (day: string) => (DAYS as Readonly<Record<string, string | undefined>>)[day];

export type EachDay<Shift> = {readonly [day in Day]?: Shift | null};

/**
 * The working times of a section whose weeks are all the same. Times are "HH:mm" in the organisation's time zone,
 * breaks are in minutes.
 */
export type RecurringShiftRules = EachDay<{startTime: string; endTime: string; breakDuration?: number | string}>;
