import {SafeAreaProviderCompat} from '@react-navigation/elements';
import {NavigationContainer} from '@react-navigation/native';
import {Suspense, useEffect, useState} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {ModalRoot} from '@/common/modals/ModalRoot';
import {ContextModalRoot, ModalProvider} from '@/common/modals/withModal';
import {Spinner} from '@/common/placeholders/Spinner';
import {ErrorToast} from '@/common/toasts/ErrorToast';
import {ToastHost} from '@/common/toasts/ToastHost';
import {TourProvider} from '@/common/tour/TourProvider';
import {setupSegment} from '@/core/analytics';
import {api} from '@/core/api';
import i18n, {waitForTexts} from '@/core/i18n';
import {AppTourTooltip} from '@/onboarding/tours/components/AppTourTooltip';
import {TourExit} from '@/onboarding/tours/components/TourExit';
import {hideSplashScreen} from '@/platform/splashScreen';
import {hideModalAction} from '@/store/app/modalActions';
import {followSession} from '@/store/auth/operations';
import {renewToken} from '@/store/auth/token';
import {navigationRef} from '@/store/navigation/navigationService';
import {configureStore} from '@/store/store';
import type {Dispatch} from '@/store/storeAccess';
import {ErrorBoundary} from './ErrorBoundary';
import {MODAL_COMPONENTS_MAP} from './modals';
import {pageOf} from './pages';
import {preparePage} from './preparePage';
import {Skeleton} from './Skeleton';
import {AppWrapper} from './updates/AppWrapper';

const {store} = configureStore();
const dispatch: Dispatch = store.dispatch;
api.setTokenSource(() => dispatch(renewToken()));
// before anything is drawn: whoever is signed out then sees the sign-in at once
dispatch(followSession());

const retry = () => {
  dispatch(hideModalAction());
  dispatch(followSession());
};

const Page = pageOf(Skeleton);

export const BaseApp = () => {
  const [hasTexts, setHasTexts] = useState(i18n.isInitialized);
  useEffect(() => {
    if (!hasTexts) return void waitForTexts().then(() => setHasTexts(true));
    preparePage();
    hideSplashScreen();
    void setupSegment();
  }, [hasTexts]);
  if (!hasTexts) return null;
  return (
    <ErrorBoundary screen="App Root" onRetry={retry}>
      <AppWrapper>
        {/* links open the app, but never one of its screens: outsiders must not choose what a screen shows */}
        <NavigationContainer ref={navigationRef}>
          <SafeAreaProvider initialMetrics={SafeAreaProviderCompat.initialMetrics}>
            <Provider store={store}>
              <Suspense fallback={<Spinner />}>
                <ModalProvider>
                  <ModalRoot components={MODAL_COMPONENTS_MAP} />
                  <ErrorToast />
                  <ContextModalRoot />
                  <TourProvider Tooltip={AppTourTooltip} Exit={TourExit}>
                    <Page />
                  </TourProvider>
                </ModalProvider>
              </Suspense>
            </Provider>
            <ToastHost />
          </SafeAreaProvider>
        </NavigationContainer>
      </AppWrapper>
    </ErrorBoundary>
  );
};
