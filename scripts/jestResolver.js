const {existsSync} = require('node:fs');

/** In tests the app runs on the phone that the browser build plays: a module of src/platform comes as its browser variant. */
module.exports = (request, options) => {
  const found = options.defaultResolver(request, options);
  const played = /[\\/]src[\\/]/.test(found) && found.replace(/\.(tsx?)$/, '.web.$1');
  return played && existsSync(played) ? played : found;
};
