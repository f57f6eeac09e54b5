import {onPhone, phone} from './browserPhone';

export const openAddress = async (address: string) => {
  if (/^https?:/.test(address)) window.open(address, '_blank', 'noopener');
  else window.location.assign(address);
};
/** `window.phone.set({permissions: …})` is this phone's settings page. */
export const openSettingsPage = async () => undefined;

export const getInitialLink = async () => phone.link;
export const onLink = (listener: (link: string) => void) =>
  onPhone('change', ({link}) => {
    if (link) listener(link);
  });
