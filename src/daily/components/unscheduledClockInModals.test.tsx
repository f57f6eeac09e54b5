import {render, screen} from '@testing-library/react-native';
import {fetchSections, listSectionUsers} from '@/store/sections/actions';
import {openApp} from '@/testing/openApp';
import {press, see} from '@/testing/screen';
import {CrExistingShiftModal, CrSelectSectionsModal} from './unscheduledClockInModals';

const section = (id: string, name: string, isArchived = false) => ({
  id,
  name,
  tag: id,
  isArchived,
  organisationId: 'kopi',
});
const sections = {
  ORC: section('ORC', 'Orchard'),
  OLD: section('OLD', 'Closed for good', true),
  ZET: section('ZET', 'Zeta'),
  alp: section('alp', 'alpha'),
};

const log: unknown[] = [];
const closeModal = () => void log.push('close');
beforeEach(() => {
  jest.useFakeTimers();
  log.splice(0);
});
afterEach(() => jest.useRealTimers());

test('the employee’s own outlets come first; the others open on request, without archived ones', () => {
  const {dispatch, show} = openApp({as: 'employee'});
  dispatch(fetchSections.success({Sections: sections}));
  dispatch(listSectionUsers.success({SectionUsers: {m1: {id: 'm1', userId: 'me', sectionId: 'ORC'}}}));
  show(<CrSelectSectionsModal closeModal={closeModal} next={chosen => void log.push(chosen)} />);
  const names = () => screen.queryAllByText(/^(Orchard|Closed|Zeta|alpha)/).map(({props}) => props.children);
  expect(names()).toEqual(['Orchard']);
  press('Other Sections');
  expect(names()).toEqual(['Orchard', 'Zeta', 'alpha']);
  press('alpha');
  expect(log).toEqual(['close', sections.alp]);
});

test('somebody who already has a shift is asked before they clock in to another one', () => {
  const modal = (isCheckedIn: boolean) => (
    <CrExistingShiftModal
      closeModal={closeModal}
      isCheckedIn={isCheckedIn}
      handleCheckIn={() => void log.push('go on')}
    />
  );
  const {rerender} = render(modal(true));
  see("Hey! You're Already Clocked In!");
  rerender(modal(false));
  see('Hey! You have an existing shift!');
  press('Back To Daily');
  expect(log).toEqual(['close']);
  press('Clock In to New Shift');
  expect(log).toEqual(['close', 'close', 'go on']);
});
