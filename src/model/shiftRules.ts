/** The days of the week, by the names that the service uses. */
export const DAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;
export type Day = (typeof DAYS)[number];

export type EachDay<Shift> = {readonly [day in Day]?: Shift | null};

/**
 * The working times of a section whose weeks are all the same. Times are "HH:mm" in the organisation's time zone,
 * breaks are in minutes.
 */
export type RecurringShiftRules = EachDay<{startTime: string; endTime: string; breakDuration?: number | string}>;
