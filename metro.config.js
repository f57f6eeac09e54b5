const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// rxjs takes its helpers from tslib, whose default entry a browser can't run.
const {resolveRequest} = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  (resolveRequest ?? context.resolveRequest)(context, name === 'tslib' ? 'tslib/tslib.es6.js' : name, platform);

module.exports = config;
