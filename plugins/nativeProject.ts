// What the native projects need beyond the settings that app.config.ts can name.
import {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withMainActivity,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** The name under which index.ts registers the root component. */
const ROOT_COMPONENT = 'zorvel';

const replaceOnce = (source: string, from: string, to: string) => {
  if (source.split(from).length !== 2) throw new Error(`The native template does not hold ${from} once`);
  return source.replace(from, to);
};

const withRootComponent: ConfigPlugin = config =>
  withAppDelegate(
    withMainActivity(config, activity => {
      const {modResults} = activity;
      modResults.contents = replaceOnce(modResults.contents, 'String = "main"', `String = "${ROOT_COMPONENT}"`);
      return activity;
    }),
    delegate => {
      const {modResults} = delegate;
      modResults.contents = replaceOnce(
        modResults.contents,
        'withModuleName: "main"',
        `withModuleName: "${ROOT_COMPONENT}"`,
      );
      return delegate;
    },
  );

/** Later Androids let an app save its files without asking. */
const withStorageUpToAndroid9: ConfigPlugin = config =>
  withAndroidManifest(config, project => {
    const {manifest} = project.modResults;
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const name = 'android.permission.WRITE_EXTERNAL_STORAGE';
    manifest['uses-permission'] = (manifest['uses-permission'] ?? []).filter(({$}) => $['android:name'] !== name);
    manifest['uses-permission'].push({
      $: {'android:name': name, 'android:maxSdkVersion': '28', 'tools:replace': 'android:maxSdkVersion'} as never,
    });
    return project;
  });

const withNativeProject: ConfigPlugin = config => withStorageUpToAndroid9(withRootComponent(config));

export default withNativeProject;
