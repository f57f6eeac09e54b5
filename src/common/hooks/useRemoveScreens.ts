import {StackActions, useNavigation, useRoute} from '@react-navigation/native';
import {useCallback} from 'react';

/**
 * Returns a function that removes this screen from its stack, or `count` screens of which it is the top one, also when
 * another screen has been opened over it.
 */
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
