import {screen, within} from '@testing-library/react-native';
import {KitPage} from '@/common/kit/KitPage';
import {dailySpecimens} from '@/daily/components/dailySpecimens';
import {profileSpecimens} from '@/profile/components/profileSpecimens';
import {openApp} from '@/testing/openApp';
import {timesheetSpecimens} from '@/timesheet/components/timesheetSpecimens';

test('every control of the kit has a name for screen readers', () => {
  openApp().show(<KitPage more={{...dailySpecimens, ...profileSpecimens, ...timesheetSpecimens}} />);
  const controls = [...screen.getAllByRole('button'), ...screen.getAllByRole('checkbox')];
  const nameless = controls.filter(
    control => !control.props.accessibilityLabel && !within(control).queryAllByText(/\w/).length,
  );
  expect(nameless.map(({props}) => props.testID)).toEqual([]);
  for (const field of screen.UNSAFE_getAllByType('TextInput' as never))
    expect(field.props.accessibilityLabel).toBeTruthy();
});
