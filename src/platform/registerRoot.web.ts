import 'expo';
import type {ComponentType} from 'react';
import {AppRegistry} from 'react-native';

/** A press by the space bar, which the browser's components know of buttons only. */
document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !control.matches('[role=checkbox], [role=radio], [role=tab]')) return;
  event.preventDefault(); // or the page would scroll
  control.click();
});

export const registerRoot = (name: string, Root: ComponentType) => {
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, {rootTag: document.getElementById('root')});
};
