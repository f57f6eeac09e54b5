import {Text} from '../common/Text';
import {normalise} from '../core/normalise';
import {unassignShiftSlot} from '../store/actions';
import {shiftSlotSchema} from '../store/schemas';
import {configureStore} from './store';

const SLOTS = 2000;

const slot = (round: number) => (_value: unknown, index: number) => ({
  id: `slot-${index}`,
  shiftId: `shift-${index % 400}`,
  sectionId: `section-${index % 12}`,
  userId: `user-${index % 1000}`,
  roleId: `role-${index % 8}`,
  note: `Round ${round}: please bring the keys of the back door`,
  read: null,
  createdAt: '2024-03-04T00:00:00.000Z',
  updatedAt: '2024-03-04T00:00:00.000Z',
  Role: {id: `role-${index % 8}`, name: 'Barista', organisationId: 'kopi-corner'},
  ShiftRecord: {id: `record-${index}`, shiftSlotId: `slot-${index}`, status: 'LATE', breakDuration: 30},
});

/** How long it takes to read a reply's text, and to take the reply into a store that holds as much already. */
const measureReply = (rounds: number) => {
  const {store} = configureStore();
  const times = {parse: [] as number[], take: [] as number[]};
  for (let round = 0; round <= rounds; round++) {
    const text = JSON.stringify(Array.from({length: SLOTS}, slot(round)));
    const start = performance.now();
    const reply: unknown = JSON.parse(text);
    const parsed = performance.now();
    store.dispatch(unassignShiftSlot.success(normalise(reply, [shiftSlotSchema])));
    const taken = performance.now();
    // the first round fills the store
    if (round > 0) {
      times.parse.push(parsed - start);
      times.take.push(taken - parsed);
    }
  }
  return times;
};

/** For `npm run bench`. */
export const BenchPage = () => {
  Object.assign(globalThis, {measureReply});
  return <Text>Ready to measure</Text>;
};
