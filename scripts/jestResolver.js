const {existsSync} = require('node:fs');
const resolve = require('react-native-worklets/jest/resolver');

/** In tests the app runs on the phone that the browser build plays: a module of src/platform comes as its browser variant. */
module.exports = (request, options) => {
  // React Native's build asks for a store that only a phone has
  if (request === '@firebase/auth') return require.resolve(request);
  const found = resolve(request, options);
  const played = /[\\/]src[\\/]/.test(found) && found.replace(/\.(tsx?)$/, '.web.$1');
  return played && existsSync(played) ? played : found;
};
