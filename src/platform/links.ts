import {Linking} from 'react-native';

/** Opens an address outside the app: a page, a telephone number, an e-mail. */
export const openAddress = async (address: string) => {
  await Linking.openURL(address);
};
/** Opens this app's page in the phone's settings. */
export const openSettingsPage = () => Linking.openSettings();

/** The link that opened the app, if one did. */
export const getInitialLink = () => Linking.getInitialURL();
/** Reports the links that arrive while the app runs. */
export const onLink = (listener: (link: string) => void) => {
  const subscription = Linking.addEventListener('url', ({url}) => listener(url));
  return () => subscription.remove();
};
