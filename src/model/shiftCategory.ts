import type {IsoTime} from '@/core/dates';

/** A template for shifts that a shop has again and again, such as "Morning". */
export interface ShiftCategory {
  id: string;
  name: string;
  color?: string | null;
  /** Only the time of day counts. Their date is any. */
  timeStart: IsoTime;
  timeEnd: IsoTime;
  /** In minutes. */
  breakTime: number;
  /** Both are set when the break is at a fixed time. */
  breakTimeStart: IsoTime | null;
  breakTimeEnd: IsoTime | null;
  archivedAt: IsoTime | null;
}
