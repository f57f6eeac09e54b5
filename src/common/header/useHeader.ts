import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect, type ReactNode} from 'react';

interface OwnHeader {
  title?: string;
  /** Stands in place of the arrow. With null there is no way back. */
  left?: ReactNode;
  right?: ReactNode;
}

/** Adds to the header of this screen: a title that depends on data, a button, or another way back. */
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
