import {render, screen, within} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';
import {ModalProvider} from '../common/contextModal';
import {KitPage} from '../common/kit/KitPage';
import '../core/i18n';
import {rootReducer} from './rootReducer';

test('every control of the kit has a name for those who do not see it', () => {
  render(
    <Provider store={createStore(rootReducer)}>
      <ModalProvider>
        <KitPage />
      </ModalProvider>
    </Provider>,
  );
  const controls = [...screen.getAllByRole('button'), ...screen.getAllByRole('checkbox')];
  const nameless = controls.filter(
    control => !control.props.accessibilityLabel && !within(control).queryAllByText(/\w/).length,
  );
  expect(nameless).toEqual([]);
  for (const field of screen.UNSAFE_getAllByType('TextInput' as never))
    expect(field.props.accessibilityLabel).toBeTruthy();
});
