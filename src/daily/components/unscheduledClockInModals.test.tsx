import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';
import '@/core/i18n';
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
const store = createStore(() => ({
  session: {token: {orgId: 'kopi'}, user: {uid: 'u4'}},
  profile: {currentSection: 'all'},
  entities: {
    sections: {list: sections},
    sectionUsers: {list: {m1: {id: 'm1', userId: 'u4', sectionId: 'ORC'}}},
  },
}));

const log: unknown[] = [];
const closeModal = () => void log.push('close');
beforeEach(() => {
  jest.useFakeTimers();
  log.splice(0);
});
afterEach(() => jest.useRealTimers());

test('an open outlet of others is chosen after the own ones', () => {
  render(
    <Provider store={store}>
      <CrSelectSectionsModal closeModal={closeModal} next={chosen => void log.push(chosen)} />
    </Provider>,
  );
  const names = () => screen.queryAllByText(/^(Orchard|Closed|Zeta|alpha)/).map(({props}) => props.children);
  expect(names()).toEqual(['Orchard']);
  fireEvent.press(screen.getByText('Other Sections'));
  expect(names()).toEqual(['Orchard', 'Zeta', 'alpha']);
  fireEvent.press(screen.getByText('alpha'));
  expect(log).toEqual(['close', sections.alp]);
});

test('who has a shift is asked before clocking in to another one', () => {
  const modal = (isCheckedIn: boolean) => (
    <CrExistingShiftModal
      closeModal={closeModal}
      isCheckedIn={isCheckedIn}
      handleCheckIn={() => void log.push('go on')}
    />
  );
  const {rerender} = render(modal(true));
  expect(screen.getByText("Hey! You're Already Clocked In!")).toBeVisible();
  rerender(modal(false));
  expect(screen.getByText('Hey! You have an existing shift!')).toBeVisible();
  fireEvent.press(screen.getByText('Back To Daily'));
  expect(log).toEqual(['close']);
  fireEvent.press(screen.getByText('Clock In to New Shift'));
  expect(log).toEqual(['close', 'close', 'go on']);
});
