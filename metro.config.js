const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const file = filePath => ({type: 'sourceFile', filePath});
const replaced = {
  // These hold several builds of themselves. Left alone, Metro takes the old ones, and for phones two of rxjs.
  rxjs: file(require.resolve('rxjs').replace('dist/cjs', 'dist/esm')),
  'rxjs/operators': file(require.resolve('rxjs/operators').replace('dist/cjs', 'dist/esm')),
  'redux-observable': file(require.resolve('redux-observable').replace('dist/cjs', 'dist/es2015')),
  // The page of phones without a map of their own asks for it, but only development has a use for it.
  '@expo/metro-runtime': {type: 'empty'},
};
config.resolver.resolveRequest = (context, name, platform) =>
  replaced[name] ?? context.resolveRequest(context, name, platform);

// A module runs only when it is first needed, so that the first screen does not wait for the others.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

// Metro keeps what it has transformed, for every checkout on this machine. Some of it holds the checkout's folder, and
// the settings of that build. So others transform it anew.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify([__dirname, settings.sort()]);

module.exports = config;
