import {screen, within} from '@testing-library/react-native';
import type {ReactTestInstance} from 'react-test-renderer';
import {KitPage} from '@/common/kit/KitPage';
import {dailySpecimens} from '@/daily/components/dailySpecimens';
import {profileSpecimens} from '@/profile/components/profileSpecimens';
import {openApp} from '@/testing/openApp';
import {timesheetSpecimens} from '@/timesheet/components/timesheetSpecimens';

/** iPhones hide from screen readers what lies within another control. */
const isHidden = ({parent}: ReactTestInstance): boolean =>
  parent !== null && ((typeof parent.type === 'string' && parent.props.accessible === true) || isHidden(parent));

test('screen readers find every control of the kit, and it has a name', () => {
  openApp().show(<KitPage more={{...dailySpecimens, ...profileSpecimens, ...timesheetSpecimens}} />);
  const controls = [...screen.getAllByRole('button'), ...screen.getAllByRole('checkbox')];
  expect(controls.filter(isHidden).map(({props}) => props.accessibilityLabel ?? props.testID)).toEqual([]);
  const nameless = controls.filter(
    control => !control.props.accessibilityLabel && !within(control).queryAllByText(/\w/).length,
  );
  expect(nameless.map(({props}) => props.testID)).toEqual([]);
  for (const field of screen.UNSAFE_getAllByType('TextInput' as never))
    expect(field.props.accessibilityLabel).toBeTruthy();
});
