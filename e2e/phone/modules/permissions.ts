/** The user has allowed everything. */
export const granted = async () => ({
  granted: true,
  status: 'granted',
  canAskAgain: true,
  expires: 'never',
  android: {accuracy: 'fine'},
  ios: {accuracy: 'full', scope: 'whenInUse'},
});
