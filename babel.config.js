module.exports = api => {
  const isBrowser = api.caller(caller => caller?.platform === 'web');
  // Phones run some functions of the animations on a thread of their own, and get them as text too.
  const browserAnimations = ['react-native-worklets/plugin', {omitNativeOnlyData: true}];
  return {
    presets: [['babel-preset-expo', {web: {worklets: false, reanimated: false}}]],
    plugins: isBrowser ? [browserAnimations] : [],
    env: {test: {plugins: ['./scripts/jestImport.js']}},
  };
};
