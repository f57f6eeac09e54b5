import {keepSame} from './keepSame';

test.each([
  ['an added field', {a: 1, b: 2}, {a: 1}],
  ['a field that is gone', {a: 1}, {a: 1, b: undefined}],
  ['another order', {a: 1, b: 2}, {b: 2, a: 1}],
  ['a shorter list', [1, 2], [1, 2, 3]],
  ['an empty list that became a record', {}, []],
  ['no record at all', null, {}],
  ['a time that has gone on', new Date(2), new Date(1)],
])('%s is taken as it is', (_name, next, last) => {
  expect(keepSame({inner: last}, {inner: next}).inner).toBe(next);
});

test('only what says something new becomes another object', () => {
  const last = {early: {slots: [{id: 'a'}, {id: 'b'}]}, late: {slots: []}};
  expect(keepSame(last, structuredClone(last))).toBe(last);

  const next = structuredClone({...last, early: {slots: [{id: 'a'}, {id: 'c'}]}});
  const kept = keepSame(last, next);
  expect(kept).toEqual(next);
  expect(kept.late).toBe(last.late);
  expect(kept.early.slots[0]).toBe(last.early.slots[0]);
  expect(next.late).not.toBe(last.late);
});
