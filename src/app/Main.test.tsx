import {NavigationContainer} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {Profiler} from 'react';
import {MenuProvider} from 'react-native-popup-menu';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {ModalProvider} from '@/common/modals/contextModal';
import {ModalRoot} from '@/common/modals/ModalRoot';
import '@/core/i18n';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {fetchOwnUser, setSessionToken} from '@/store/auth/actions';
import {configureStore} from '@/store/store';
import {startWire} from '@/testing/wire';
import {Main} from './Main';
import {MODAL_COMPONENTS_MAP} from './modals';

const initialMetrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, left: 0, right: 0, bottom: 0}};

test('a modal redraws nothing of the tabs behind it', async () => {
  const wire = await startWire();
  const {store} = configureStore();
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'owner', data: ''}));
  store.dispatch(fetchOwnUser.success({uid: 'u1'} as never));
  const onRender = jest.fn();
  render(
    <NavigationContainer>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <Provider store={store}>
          <MenuProvider>
            <ModalProvider>
              <ModalRoot components={MODAL_COMPONENTS_MAP} />
              <Profiler id="tabs" onRender={onRender}>
                <Main />
              </Profiler>
            </ModalProvider>
          </MenuProvider>
        </Provider>
      </SafeAreaProvider>
    </NavigationContainer>,
  );
  // the start-up loads have ended
  await act(() => new Promise(resolve => setTimeout(resolve, 1000)));
  expect(onRender).toHaveBeenCalled();

  onRender.mockClear();
  act(() => void store.dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: 'Saved'})));
  expect(screen.getByText('Saved')).toBeVisible();
  act(() => void store.dispatch(hideModalAction()));
  expect(onRender).not.toHaveBeenCalled();
  await wire.stop();
});
