import {StackActions, useNavigation, useRoute} from '@react-navigation/native';
import {useCallback} from 'react';

/** Gives what takes the screen out of its stack, and some below it, also when another one has been opened over it. */
export const useRemoveScreens = () => {
  const navigation = useNavigation();
  const {key: source} = useRoute();
  return useCallback(
    (count = 1) => {
      const {key: target, routes} = navigation.getState() ?? {routes: []};
      if (routes.some(({key}) => key === source)) navigation.dispatch({...StackActions.pop(count), source, target});
    },
    [navigation, source],
  );
};
