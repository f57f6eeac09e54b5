import {NavigationContainer} from '@react-navigation/native';
import {render, screen, within} from '@testing-library/react-native';
import {MenuProvider} from 'react-native-popup-menu';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';
import {KitPage} from '@/common/kit/KitPage';
import {ModalProvider} from '@/common/modals/contextModal';
import '@/core/i18n';
import {dailySpecimens} from '@/daily/components/specimens';
import {rootReducer} from '@/store/rootReducer';
import {timesheetSpecimens} from '@/timesheet/components/specimens';

test('every control of the kit has a name for those who do not see it', () => {
  render(
    <NavigationContainer>
      <SafeAreaProvider
        initialMetrics={{frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, left: 0, right: 0, bottom: 0}}}
      >
        <Provider store={createStore(rootReducer)}>
          <MenuProvider>
            <ModalProvider>
              <KitPage more={{...dailySpecimens, ...timesheetSpecimens}} />
            </ModalProvider>
          </MenuProvider>
        </Provider>
      </SafeAreaProvider>
    </NavigationContainer>,
  );
  const controls = [...screen.getAllByRole('button'), ...screen.getAllByRole('checkbox')];
  const nameless = controls.filter(
    control => !control.props.accessibilityLabel && !within(control).queryAllByText(/\w/).length,
  );
  expect(nameless.map(({props}) => props.testID)).toEqual([]);
  for (const field of screen.UNSAFE_getAllByType('TextInput' as never))
    expect(field.props.accessibilityLabel).toBeTruthy();
});
