import {useNavigation, useRoute, type NavigationProp} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';

type Screens = Record<string, object | undefined>;

/** Goes to a screen, or back to it when it lies further down the stack. */
export const useNavigate = () => {
  const {navigate} = useNavigation<NavigationProp<Screens>>();
  return useCallback((name: string, params?: object) => navigate(name, params, {pop: true}), [navigate]);
};

export const useGoBack = () => {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
};

/** Gives what closes a form once the service has taken it. Whoever has left the form meanwhile stays where they are. */
export const useCloseForm = () => {
  const goBack = useGoBack();
  const [isTaken, setIsTaken] = useState(false);
  useEffect(() => {
    if (isTaken) goBack();
  }, [isTaken, goBack]);
  return useCallback(() => setIsTaken(true), []);
};

/** What the screen was opened with. */
export const useParams = <Parameters extends object>(): Partial<Parameters> =>
  (useRoute().params as Partial<Parameters> | undefined) ?? {};
