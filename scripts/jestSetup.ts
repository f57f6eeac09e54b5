// The page that the browser build would stand on: what Node has no word of, or React Native another one.
import {URL as NodeUrl} from 'node:url';
import {Platform} from 'react-native';

const page = new EventTarget();
const kept = new Map<string, string>();
const value = {
  location: {protocol: 'http:', hostname: 'localhost', port: '8081', href: 'http://localhost:8081/', pathname: '/'},
  navigator: {onLine: true},
  localStorage: {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => void kept.set(key, text),
    removeItem: (key: string) => void kept.delete(key),
  },
  addEventListener: page.addEventListener.bind(page),
  removeEventListener: page.removeEventListener.bind(page),
  dispatchEvent: page.dispatchEvent.bind(page),
};
for (const [name, part] of Object.entries(value)) {
  Object.defineProperty(globalThis, name, {configurable: true, writable: true, value: part});
}
const {createObjectURL, revokeObjectURL} = NodeUrl;
Object.assign(URL, {createObjectURL, revokeObjectURL});

// The preset plays version 1000, for which libraries take the oldest of their ways.
Object.assign(Platform.constants.reactNativeVersion, {major: 0, minor: 86});
