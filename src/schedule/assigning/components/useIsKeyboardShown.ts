import {useEffect, useState} from 'react';
import {Keyboard} from 'react-native';

/** Tells whether the keyboard is open. It leaves a screen no room for more than its list. */
export const useIsKeyboardShown = () => {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsShown(false)),
    ];
    return () => listeners.forEach(listener => listener.remove());
  }, []);
  return isShown;
};
