import {useDispatch} from 'react-redux';
import {Text} from '@/common/Text';
import {normalise} from '@/core/normalise';
import {shiftSchema} from '@/model/shift';
import {shiftSlotSchema} from '@/model/shiftSlot';
import {fetchShifts} from '@/store/schedule/actions';
import {unassignShiftSlotFamily} from '@/store/schedule/shifts/shiftSlotActions';
import {configureStore} from '@/store/store';
import {addUsersSuccess} from '@/store/team/actions';
import {Skeleton} from './Skeleton';

const SLOTS = 2000;
const SHIFTS = 400;
const STAFF = 1000;

const slot = (round: number) => (_value: unknown, index: number) => ({
  id: `slot-${index}`,
  shiftId: `shift-${index % SHIFTS}`,
  sectionId: `section-${index % 12}`,
  userId: `user-${index % STAFF}`,
  roleId: `role-${index % 8}`,
  note: `Round ${round}: please bring the keys of the back door`,
  read: null,
  createdAt: '2024-03-04T00:00:00.000Z',
  updatedAt: '2024-03-04T00:00:00.000Z',
  Role: {id: `role-${index % 8}`, name: 'Barista', organisationId: 'kopi-corner'},
  ShiftRecord: {id: `record-${index}`, shiftSlotId: `slot-${index}`, status: 'LATE', breakDuration: 30},
});

/** Measures how long it takes to parse a reply, and to put it into a store that already holds as much. */
const measureReply = (rounds: number) => {
  const {store} = configureStore();
  const times = {parse: [] as number[], take: [] as number[]};
  for (let round = 0; round <= rounds; round++) {
    const text = JSON.stringify(Array.from({length: SLOTS}, slot(round)));
    const start = performance.now();
    const reply: unknown = JSON.parse(text);
    const parsed = performance.now();
    store.dispatch(unassignShiftSlotFamily.success(normalise(reply, [shiftSlotSchema])));
    const taken = performance.now();
    // the first round fills the store, so it does not count
    if (round > 0) {
      times.parse.push(parsed - start);
      times.take.push(taken - parsed);
    }
  }
  return times;
};

const makeStaff = () =>
  Array.from({length: STAFF}, (_value, index) => {
    const uid = `user-${index}`;
    const SectionUsers = [{id: `section-user-${index}`, userId: uid, sectionId: 'orchard'}];
    return {uid, firstName: 'Priya', lastName: String(index), completedSignUp: true, SectionUsers};
  });

const makeShifts = () => {
  const slots = Array.from({length: SLOTS}, slot(0));
  return Array.from({length: SHIFTS}, (_value, index) => {
    const id = `shift-${index}`;
    return {id, weekId: 'week', sectionId: 'orchard', ShiftSlots: slots.filter(({shiftId}) => shiftId === id)};
  });
};

/** The app itself. `growOrganisation` fills its store with the staff and shifts of a large organisation. */
export const LargeOrganisationPage = () => {
  const dispatch = useDispatch();
  const growOrganisation = () => {
    dispatch(addUsersSuccess(makeStaff()));
    dispatch(fetchShifts.success(normalise(makeShifts(), [shiftSchema])));
  };
  Object.assign(globalThis, {growOrganisation});
  return <Skeleton />;
};

/** The page that `npm run bench` opens. */
export const BenchPage = () => {
  Object.assign(globalThis, {measureReply});
  return <Text>Ready to measure</Text>;
};
