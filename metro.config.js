const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// rxjs takes its helpers from tslib, whose default entry a browser can't run.
const tslib = {type: 'sourceFile', filePath: require.resolve('tslib/tslib.es6.js')};
// The page of phones without a map of their own asks for it, but only development has a use for it.
const metroRuntime = {type: 'empty'};
const replaced = {tslib, '@expo/metro-runtime': metroRuntime};
config.resolver.resolveRequest = (context, name, platform) =>
  replaced[name] ?? context.resolveRequest(context, name, platform);

// A module runs only when it is first needed, so that the first screen does not wait for the others.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

// Metro keeps what it has transformed, for every checkout on this machine. Some of it holds the checkout's folder, and
// the settings of that build. So others transform it anew.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify([__dirname, settings.sort()]);

module.exports = config;
