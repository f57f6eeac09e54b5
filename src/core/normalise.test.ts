import {announcementWithCountSchema} from '@/model/announcement';
import {normalizeUserList} from '@/model/user';
import {weekListSchema} from '@/model/week';
import {normalise} from './normalise';

const barista = {id: 'r1', name: 'Barista'};
const week = {
  id: 7,
  Shifts: [
    {id: 's1', ShiftSlots: [{id: 'a', Role: barista, ShiftRecord: {id: 'x', ShiftSlot: {id: 'a'}}}, null]},
    {
      id: 's2',
      ShiftSlots: [{id: 'b', Role: {id: 'r1', colour: 'red'}, ClockRecords: ['c1']}],
      ShiftAvailabilityRequests: null,
    },
  ],
};

test('a nested week is split into single records, each of which refers to others by id', () => {
  expect(normalise([week], weekListSchema)).toEqual({
    Weeks: {7: {id: 7, Shifts: ['s1', 's2']}},
    Shifts: {s1: {id: 's1', ShiftSlots: ['a']}, s2: {id: 's2', ShiftSlots: ['b'], ShiftAvailabilityRequests: null}},
    ShiftSlots: {a: {id: 'a', Role: 'r1', ShiftRecord: 'x'}, b: {id: 'b', Role: 'r1', ClockRecords: ['c1']}},
    Roles: {r1: {id: 'r1', name: 'Barista', colour: 'red'}},
    ShiftRecords: {x: {id: 'x', ShiftSlot: 'a'}},
    ShiftSlot: {a: {id: 'a'}},
  });
});

test('a reply with named fields is split by them, and a record can have an id field of its own', () => {
  const count = {announcementId: 'n1', total: 3};
  expect(normalise({announcement: {id: 'n1'}, count, other: {id: 'o'}}, announcementWithCountSchema)).toEqual({
    Announcement: {n1: {id: 'n1'}},
    AnnouncementCount: {n1: count},
  });
  expect(normalise([], weekListSchema)).toEqual({});
  expect(normalizeUserList([{uid: 'u1'}]).users).toEqual({u1: {uid: 'u1'}});
});

test.each([undefined, null, '', '<html>'])('a reply of %j is an error', reply =>
  expect(() => normalise(reply, weekListSchema)).toThrow('The reply holds no records'),
);
