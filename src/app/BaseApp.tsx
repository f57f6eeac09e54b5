import {NavigationContainer} from '@react-navigation/native';
import {Suspense, useEffect} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {Spinner} from '../common/Spinner';
import {setupSegment} from '../core/analytics';
import {navigationRef} from '../core/navigation';
import {hideSplashScreen} from '../platform/splashScreen';
import {ErrorBoundary} from './ErrorBoundary';
import {pageOf} from './pages';
import {Skeleton} from './Skeleton';
import {configureStore} from './store';

export const {store} = configureStore();

const linking = {prefixes: ['rostiva://']};

export const BaseApp = () => {
  useEffect(() => {
    hideSplashScreen();
    void setupSegment();
  }, []);
  const Page = pageOf(Skeleton);
  return (
    <ErrorBoundary>
      <NavigationContainer ref={navigationRef} linking={linking}>
        <SafeAreaProvider>
          <Provider store={store}>
            <Suspense fallback={<Spinner />}>
              <Page />
            </Suspense>
          </Provider>
        </SafeAreaProvider>
      </NavigationContainer>
    </ErrorBoundary>
  );
};
