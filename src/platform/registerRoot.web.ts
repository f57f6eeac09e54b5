import 'expo';
import type {ComponentType} from 'react';
import {AppRegistry} from 'react-native';

/** Lets the space bar press check boxes, radio buttons and tabs, too. By itself it presses buttons only. */
document.addEventListener('keydown', event => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || !control.matches('[role=checkbox], [role=radio], [role=tab]')) return;
  event.preventDefault(); // or the page would scroll
  control.click();
});

/** Keeps the Tab key away from what screen readers skip, such as covered screens. Phones take those away. */
const style = document.createElement('style');
style.textContent = '[aria-hidden=true] {interactivity: inert}';
document.head.append(style);

export const registerRoot = (name: string, Root: ComponentType) => {
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, {rootTag: document.getElementById('root')});
};
