/** Lets a range such as "04 Mar 24 - 10 Mar 24" break only between its two days. */
export const wrapBetweenDays = (range: string) => range.replace(/(?<!-) (?!-)/g, '\u00a0');
