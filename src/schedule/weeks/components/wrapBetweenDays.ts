/** "04 Mar 24 - 10 Mar 24" breaks between the two days where it is too long for its line. */
export const wrapBetweenDays = (range: string) => range.replace(/(?<!-) (?!-)/g, '\u00a0');
