// Changes to the native projects for which app.config.ts has no setting.
import {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withMainActivity,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** The name under which index.ts registers the root component. */
const ROOT_COMPONENT = 'zorvel';

/** Puts the root component's name in place of the template's. In an existing project it is there already. */
const rename = (source: string, place: string) => {
  const [from, to] = [`${place}"main"`, `${place}"${ROOT_COMPONENT}"`];
  if (!source.includes(from) && !source.includes(to)) throw new Error(`The native template has no ${from}`);
  return source.replace(from, to);
};

const withRootComponent: ConfigPlugin = config =>
  withAppDelegate(
    withMainActivity(config, activity => {
      activity.modResults.contents = rename(activity.modResults.contents, 'getMainComponentName(): String = ');
      return activity;
    }),
    delegate => {
      delegate.modResults.contents = rename(delegate.modResults.contents, 'withModuleName: ');
      return delegate;
    },
  );

/** Asks for write access up to Android 9 only: later versions let an app save its files without it. */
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
