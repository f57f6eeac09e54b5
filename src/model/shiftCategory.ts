/** A template that shifts are made from. */
export interface ShiftCategory {
  id: string;
  name: string;
  color?: string | null;
  /** Only the hours of these count. */
  timeStart: string;
  timeEnd: string;
  /** In minutes. */
  breakTime: number;
  /** Both set for a break at a fixed time. */
  breakTimeStart: string | null;
  breakTimeEnd: string | null;
  archivedAt: string | null;
}
