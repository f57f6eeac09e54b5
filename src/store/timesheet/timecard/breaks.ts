import {getTimeDiffInMins, momentLocal} from '@/core/dates';
import type {BreakRecord} from '@/model/shiftRecord';

/** A break of a shift record or of a clock request. */
type Break = Pick<BreakRecord, 'timeStart' | 'timeEnd' | 'createdAt'>;

/** Returns the break that is going on. Of several that have no end it is the newest, unless a later one has ended. */
export const getOngoingBreakRecord = <Found extends Break>(breaks: readonly Found[] | null | undefined) => {
  if (!breaks?.length) return null;
  const newest = breaks.reduce((latest, other) => (other.createdAt > latest.createdAt ? other : latest));
  return newest.timeEnd ? (breaks.find(({timeEnd}) => !timeEnd) ?? null) : newest;
};

/** Counts up to the beginning of the current minute, as the clocks on the screen do. 0 when there is no break. */
export const getOngoingBreakDurationInMins = (breaks: readonly Break[] | null | undefined) => {
  const ongoing = getOngoingBreakRecord(breaks);
  return ongoing ? getTimeDiffInMins(ongoing.timeStart, momentLocal().startOf('minute')) : 0;
};

type Minutes = number | null | undefined;
export const getBreakDurationLeft = (scheduled: Minutes, taken: number) =>
  scheduled == null ? 0 : Math.max(scheduled - taken, 0);
export const hasExceededScheduledBreak = (scheduled: Minutes, taken: number) => taken > (scheduled ?? 0);

export const getActualBreakHrs = ({breakDuration}: {breakDuration?: number | null}) => (breakDuration ?? 0) / 60;
export const isAcknowledged = ({acknowledgedAt}: {acknowledgedAt?: string | null}) => Boolean(acknowledgedAt);
