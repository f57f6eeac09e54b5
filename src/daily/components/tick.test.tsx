import {act, screen} from '@testing-library/react-native';
import {Profiler} from 'react';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {openApp} from '@/testing/openApp';
import {ConnectedClockCard} from './ConnectedClockCard';
import {DailyHeader} from './DailyHeader';

const CARDS = 20;
const start = Date.parse('2024-03-04T01:00:00Z');
const at = (minutes: number) => new Date(start + minutes * 60_000).toISOString();
beforeEach(() => jest.useFakeTimers({now: start + 30 * 60_000}));
afterEach(() => jest.useRealTimers());

test('as time passes, only what shows another time is drawn again', () => {
  const {dispatch, openScreen} = openApp({as: 'employee'});
  const indices = Array.from({length: CARDS}, (_value, index) => index);
  const slots = indices.map(index => ({
    id: `slot-${index}`,
    shiftId: 'shift',
    roleId: 'barista',
    timeStart: at(0),
    timeEnd: at(480),
  }));
  const records = indices.map(index => ({
    id: `record-${index}`,
    shiftSlotId: `slot-${index}`,
    ClockInRecord: {id: `in-${index}`, recordType: 'CLOCK_IN', time: at(0), createdAt: at(0)},
    BreakRecords: index === 0 ? [{id: 'break', timeStart: at(20), timeEnd: null, createdAt: at(20)}] : [],
  }));
  dispatch(
    fetchClockableShiftSlot.success({
      Section: {orchard: {id: 'orchard', name: 'Orchard', organisationId: 'kopi'}},
      Shifts: {shift: {id: 'shift', organisationId: 'kopi', sectionId: 'orchard', breakTime: 60}},
      ShiftSlots: Object.fromEntries(slots.map(slot => [slot.id, slot])),
      ShiftRecords: Object.fromEntries(records.map(record => [record.id, record])),
    }),
  );

  const drawn = new Set<string>();
  const count = (id: string) => void drawn.add(id);
  const drawnWithin = (milliseconds: number) => {
    drawn.clear();
    act(() => jest.advanceTimersByTime(milliseconds));
    return [...drawn].sort();
  };
  const Day = () => (
    <>
      <Profiler id="header" onRender={count}>
        <DailyHeader />
      </Profiler>
      {slots.map(slot => (
        <Profiler key={slot.id} id={slot.id} onRender={count}>
          <ConnectedClockCard shiftSlot={slot} />
        </Profiler>
      ))}
    </>
  );
  openScreen(Day);
  expect(screen.getAllByText('Orchard')).toHaveLength(CARDS);
  drawnWithin(0);
  expect(drawnWithin(60_000)).toEqual(['slot-0']);
  drawnWithin(14 * 60 * 60_000);
  expect(screen.getAllByText(/Today/)).toHaveLength(CARDS);
  // midnight
  expect(drawnWithin(60 * 60_000)).toContain('header');
  expect(screen.queryByText(/Today/)).toBeNull();
});
