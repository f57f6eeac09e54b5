/** An ISO time some hours after `now`, or before it. */
export const hoursFrom = (now: Date, hours: number) => new Date(now.getTime() + hours * 3_600_000).toISOString();
export const daysFrom = (now: Date, days: number) => hoursFrom(now, days * 24);
