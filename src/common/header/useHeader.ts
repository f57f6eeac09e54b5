import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect, type ReactNode} from 'react';

interface OwnHeader {
  title?: string;
  /** In place of the arrow; null for no way back. */
  left?: ReactNode;
  right?: ReactNode;
}

/** Puts into the stack's header what only the screen knows. */
export const useHeader = ({title, left, right}: OwnHeader) => {
  const navigation = useNavigation();
  useLayoutEffect(
    () =>
      navigation.setOptions({
        title,
        headerLeft: left === undefined ? undefined : () => left,
        headerRight: right === undefined ? undefined : () => right,
      }),
    [navigation, title, left, right],
  );
};
