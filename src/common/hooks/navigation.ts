import {useNavigation, useRoute, type ParamListBase, type RouteProp} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {useCallback, useEffect, useState} from 'react';
import type {ScreenName} from '@/store/navigation/routes';
import type {AllScreens, ScreenArguments} from '@/store/navigation/screenParams';

/** The stack that the screen lies in: to replace screens, or to go back several at once. */
export const useStack = () => useNavigation<StackNavigationProp<AllScreens>>();

interface Navigation {
  navigate: (name: string, params: object | undefined, options: {pop: true}) => void;
}

/** Returns what opens a screen, or goes back to it when it lies further down the stack. */
export const useNavigate = () => {
  const {navigate} = useNavigation<Navigation>();
  return useCallback(
    <Name extends ScreenName>(name: Name, ...[params]: ScreenArguments<Name>) => navigate(name, params, {pop: true}),
    [navigate],
  );
};

export const useGoBack = () => {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
};

/** Returns what closes a form once the service has taken it. Whoever has left the form meanwhile stays where they are. */
export const useCloseForm = () => {
  const goBack = useGoBack();
  const [isTaken, setIsTaken] = useState(false);
  useEffect(() => {
    if (isTaken) goBack();
  }, [isTaken, goBack]);
  return useCallback(() => setIsTaken(true), []);
};

/** What the screen was opened with. Its name, or its list in `SharedRoutes`, tells the type. */
export const useScreenParams = <Name extends ScreenName>(_name: Name | readonly Name[]): AllScreens[Name] =>
  useRoute<RouteProp<ParamListBase> & {params: AllScreens[Name]}>().params;
