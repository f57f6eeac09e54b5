import {useNavigation} from '@react-navigation/native';
import {useLayoutEffect, useState, useSyncExternalStore, type ReactNode} from 'react';
import {BehaviorSubject} from 'rxjs';

interface OwnHeader {
  title?: string;
  /** Replaces the arrow. With null there is no way back. */
  left?: ReactNode;
  right?: ReactNode;
}

/**
 * Adds to the header of this screen: a title that depends on data, a button, or another way back. Call it once in a
 * screen: a second call replaces what the first has set.
 */
export const useHeader = ({title, left, right}: OwnHeader) => {
  const navigation = useNavigation();
  const headerLeft = useHeaderPart(left);
  const headerRight = useHeaderPart(right);
  useLayoutEffect(
    () => navigation.setOptions({title, headerLeft, headerRight}),
    [navigation, title, headerLeft, headerRight],
  );
};

/**
 * Returns a function for the navigator that draws the latest element. The function stays the same: a new one would make
 * the navigator draw again, at every keystroke in a form whose header has a button.
 */
const useHeaderPart = (element: ReactNode) => {
  const [{elements, draw}] = useState(makeHeaderPart);
  useLayoutEffect(() => elements.next(element), [elements, element]);
  return element === undefined ? undefined : draw;
};

const makeHeaderPart = () => {
  const elements = new BehaviorSubject<ReactNode>(undefined);
  const subscribe = (onChange: () => void) => {
    const subscription = elements.subscribe(onChange);
    return () => subscription.unsubscribe();
  };
  const HeaderPart = () => useSyncExternalStore(subscribe, () => elements.value);
  return {elements, draw: () => <HeaderPart />};
};
