import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import {navigationRef, navigationService} from './navigationService';
import {EngageRoutes, ManagerTabRoutes, ProfileRoutes} from './routes';
import type {ScreenWithoutParams} from './screenParams';

const Nothing = () => null;
const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

const ProfileStack = () => (
  <Stack.Navigator>
    <Stack.Screen name={ProfileRoutes.MAIN} component={Nothing} />
    <Stack.Screen name={ProfileRoutes.ORG} component={Nothing} />
    <Stack.Screen name={ProfileRoutes.EDIT_ORG} component={Nothing} />
    <Stack.Screen name={ProfileRoutes.CLAIM_DETAILS} component={Nothing} />
  </Stack.Navigator>
);

const App = () => (
  <NavigationContainer ref={navigationRef}>
    <Tabs.Navigator>
      <Tabs.Screen name={ManagerTabRoutes.PROFILE} component={ProfileStack} />
      <Tabs.Screen name={ManagerTabRoutes.ENGAGEMENT} component={Nothing} />
    </Tabs.Navigator>
  </NavigationContainer>
);

const current = () => navigationService.getCurrentRoute()?.name;
const go = (...names: ScreenWithoutParams[]) => names.forEach(name => act(() => navigationService.navigate(name)));

test('does nothing before there is a screen', () => {
  go(ProfileRoutes.ORG);
  navigationService.goBack();
  expect(current()).toBeUndefined();
});

test('moves between screens and tabs', () => {
  jest.spyOn(console, 'error').mockImplementation(); // the toolkit reports a name that nobody registers
  render(<App />);
  go(ProfileRoutes.ORG, ProfileRoutes.EDIT_ORG, ProfileRoutes.ORG);
  act(() => navigationService.goBack());
  expect(current()).toBe(ProfileRoutes.MAIN); // a screen further down is gone back to, not opened twice

  act(() => navigationService.replace(ProfileRoutes.CLAIM_DETAILS, {claimId: '7'}));
  expect(navigationService.getCurrentRoute()).toMatchObject({
    name: ProfileRoutes.CLAIM_DETAILS,
    params: {claimId: '7'},
  });

  go('AUTH_SPLASH');
  expect(current()).toBe(ProfileRoutes.CLAIM_DETAILS);

  go(ProfileRoutes.ENGAGEMENT);
  expect(current()).toBe(EngageRoutes.MAIN);
});

test('a late answer does not navigate away from a screen that the user has opened since', () => {
  render(<App />);
  go(ProfileRoutes.ORG);
  const navigate = navigationService.fromHere();
  go(ProfileRoutes.EDIT_ORG);
  act(() => navigate(ProfileRoutes.MAIN));
  expect(current()).toBe(ProfileRoutes.EDIT_ORG);

  act(() => navigationService.goBack());
  act(() => navigate(ProfileRoutes.MAIN));
  expect(current()).toBe(ProfileRoutes.MAIN);
});
