import 'expo';
import type {ComponentType} from 'react';
import {AppRegistry} from 'react-native';

/** Hands the phone the component that the app starts with. */
export const registerRoot = (name: string, Root: ComponentType) => {
  AppRegistry.registerComponent(name, () => Root);
};
