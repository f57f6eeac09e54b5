/** The days of a fixed week, with the short names that they are shown by. */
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

/** As the service keeps it: wall-clock times "HH:mm" in the organisation's zone, and a break in minutes. */
export type RecurringShiftRules = EachDay<{startTime: string; endTime: string; breakDuration?: number | string}>;
