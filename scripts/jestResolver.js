const {existsSync} = require('node:fs');
const resolve = require('react-native-worklets/jest/resolver');

/** Tests run on the phone that the browser plays, so a module with a browser variant is loaded as that variant. */
module.exports = (request, options) => {
  // the build for React Native needs storage that only a phone has
  if (request === '@firebase/auth') return require.resolve(request);
  const found = resolve(request, options);
  const played = /[\\/]src[\\/]/.test(found) && found.replace(/\.(tsx?)$/, '.web.$1');
  return played && existsSync(played) ? played : found;
};
