const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// rxjs takes its helpers from tslib, whose default entry a browser can't run.
const tslib = {type: 'sourceFile', filePath: require.resolve('tslib/tslib.es6.js')};
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib' ? tslib : context.resolveRequest(context, name, platform);

// A module runs when it is first needed: the first screen waits for no other.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

module.exports = config;
