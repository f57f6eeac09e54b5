import type {ViewListener} from './views';

export type System = 'android' | 'ios';

/** What lies on the phone while the app is closed: texts as they are, encrypted ones, and files. */
export const createMemory = () => ({
  kept: new Map<string, string>(),
  secrets: new Map<string, string>(),
  /** By their addresses. */
  files: new Map<string, string | Uint8Array>(),
});

/** What tells one phone from another. */
export interface Kind {
  /** Newer phones of Huawei have none of Google's services. */
  hasGoogle: boolean;
  /** Whether location is switched on in its settings. */
  isLocationOn: boolean;
  /** The tag of the language that its owner has chosen. */
  language: string;
  memory: ReturnType<typeof createMemory>;
}

/** What a native module can do with the phone. */
export interface Native extends Kind {
  system: System;
  /** Calls the app at once, or a moment later. What it throws is a fault of the run. */
  enter: (callback: () => unknown) => void;
  later: (callback: () => unknown) => void;
  /** Sends the app an event of React Native, or of one of Expo's modules. */
  emit: (event: string, payload: unknown) => void;
  emitFrom: (module: string, event: string, payload: unknown) => void;
  /** Hears of each new view of a native component, and can send it events. */
  onView: (component: string, listener: ViewListener) => void;
  /** Where a call really goes: the local service has another port than the build believes. */
  address: (url: string) => string;
  /** Notes that the phone shows a file. */
  show: (file: string) => void;
  /** Makes the test fail. */
  report: (fault: string) => void;
}
