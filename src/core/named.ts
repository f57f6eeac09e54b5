/** An enumeration whose values are the names of its members: `named('A', 'B')` is {A: 'A', B: 'B'}. */
export const named = <const Names extends readonly string[]>(...names: Names) =>
  Object.fromEntries(names.map(name => [name, name])) as {readonly [Name in Names[number]]: Name};

/** The type of an enumeration's values. */
export type ValueOf<Enumeration> = Enumeration[keyof Enumeration];
