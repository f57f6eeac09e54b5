import {AppState} from 'react-native';

/** Reports when the app comes to the foreground and when it leaves it. */
export const onForegroundChange = (listener: (inForeground: boolean) => void) => {
  const subscription = AppState.addEventListener('change', state => listener(state === 'active'));
  return () => subscription.remove();
};
