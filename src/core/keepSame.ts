type Fields = Record<string, unknown>;

/** Whether a value is made like JSON. Moments, functions and the like are told apart by identity alone. */
const isPlain = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && (value.constructor === Object || Array.isArray(value));

const haveSameFields = (one: Fields, other: Fields) => {
  const [fields, others] = [Object.keys(one), Object.keys(other)];
  return fields.length === others.length && fields.every((field, index) => field === others[index]);
};

/**
 * Returns `next`, but takes from `last` each part that says the same there, down to the whole. What is shown is drawn
 * again when it becomes another object, so it should become one only when it changes. A new order is a change too.
 */
export const keepSame = <Value>(last: unknown, next: Value): Value => {
  if (last === next || !isPlain(last) || !isPlain(next) || last.constructor !== next.constructor) return next;
  if (last.id !== next.id || last.uid !== next.uid) return next; // another record, after one has left the list
  let isSame = true;
  let kept: Fields = next;
  for (const field in next) {
    const before = last[field];
    const now = next[field];
    if (before === now) continue;
    const value = keepSame(before, now);
    if (value !== before) isSame = false;
    if (value === now) continue;
    if (kept === next) kept = (Array.isArray(next) ? [...(next as unknown[])] : {...next}) as Fields;
    kept[field] = value;
  }
  return (isSame && haveSameFields(last, next) ? last : kept) as Value;
};

/** Makes a function that keeps what says the same as in its last result. */
export const keepingSame = <Given extends readonly unknown[], Result>(compute: (...given: Given) => Result) => {
  let last: Result | undefined;
  return (...given: Given): Result => (last = keepSame(last, compute(...given)));
};
