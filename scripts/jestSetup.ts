// Gives the tests the parts of a web page that the browser build needs, and that Node and React Native lack.
import {setMaxListeners} from 'node:events';
import {URL as NodeUrl} from 'node:url';
import {Platform} from 'react-native';

const page = new EventTarget();
const kept = new Map<string, string>();
const value = {
  location: {protocol: 'http:', hostname: 'localhost', port: '8081', href: 'http://localhost:8081/', pathname: '/'},
  navigator: {onLine: true, languages: ['en-US']},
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

// Node warns of a signal that more than ten listen to. That of a session has a listener for each call under way.
setMaxListeners(0);

// Jest's preset claims to be version 1000, for which some libraries fall back to their oldest code.
Object.assign(Platform.constants.reactNativeVersion, {major: 0, minor: 86});
