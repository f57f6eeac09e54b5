import * as Updates from 'expo-updates';

/** How far the app has come with an update of its code. */
export type UpdateStatus =
  'CHECKING_FOR_UPDATE' | 'DOWNLOADING_PACKAGE' | 'INSTALLING_UPDATE' | 'UPDATE_INSTALLED' | 'UP_TO_DATE';

/** Downloads newer code if there is any. It runs from the next start on. Only code that we signed is accepted. */
export const fetchUpdate = async (report: (status: UpdateStatus) => void) => {
  if (!Updates.isEnabled) return;
  report('CHECKING_FOR_UPDATE');
  if (!(await Updates.checkForUpdateAsync()).isAvailable) return report('UP_TO_DATE');
  report('DOWNLOADING_PACKAGE');
  await Updates.fetchUpdateAsync();
  report('UPDATE_INSTALLED');
};

/** Starts the app anew, with the newest code. */
export const restart = () => Updates.reloadAsync();
