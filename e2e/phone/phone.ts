// A phone for the tests. It starts the exported bundle of Android or iOS as a release build does, in an engine without
// anything of Node or a browser, and stands in for all that is native. So it shows what no browser can: that the phones'
// variants in `src/platform` work, and the libraries behind them.
//
// To add a native module, write what the app calls of it into the file of `modules` where it belongs, or into a new one
// that `modules/index.ts` lists. Its functions have the names and answers of the library's Kotlin and Swift. A call to
// anything that is not there is a fault of the run; a module that the phone lacks is `undefined`.
//
// To add a check, use the app as `phone.test.ts` does. A module can report a fault by itself, as `webView.ts` does, and
// `phone.shown` or a field like it tells the test what the native side has seen.
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {NOW, setClock} from '../clock';
import {startEngine} from './engine';
import {createExpo, NativeModule} from './expo';
import {createHands} from './hands';
import {createModules} from './modules';
import {createMemory, type Kind, type Native, type System} from './native';
import {createScreen} from './views';

export const findBundle = (build: string, system: System) => {
  const folder = join(build, '_expo/static/js', system);
  return join(folder, readdirSync(folder)[0] ?? '');
};

/** Lets every call pass that the module knows, and reports any other. */
const guard = (name: string, module: object, report: Native['report']) =>
  new Proxy(Object.assign(new NativeModule(), module), {
    get: (target, key) => {
      if (key in target || typeof key === 'symbol') return Reflect.get(target, key) as unknown;
      return () => report(`The stand-in does not know ${name}.${key}()`);
    },
  });

/** Starts a build that was made for the local service on its usual port, with the service at another address. */
export const startPhone = (build: string, system: System, service: string, kind: Partial<Kind> = {}) => {
  const faults: string[] = [];
  const shown: string[] = [];
  const report = (fault: string) => void faults.push(fault);
  const engine = startEngine(error => report(`A fatal error: ${(error as Error).stack ?? error}`));
  const screen = createScreen(engine, report);

  const callable = new Map<string, () => Record<string, (...values: unknown[]) => void>>();
  const call = (name: string, method: string, ...values: unknown[]) =>
    engine.enter(() => {
      const module = callable.get(name)?.();
      module?.[method]?.(...values);
    });

  const modules = new Map<string, NativeModule | undefined>();
  const native: Native = {
    hasGoogle: true,
    isLocationOn: true,
    language: 'en-SG',
    memory: createMemory(),
    ...kind,
    system,
    report,
    enter: engine.enter,
    later: callback => void engine.later(callback),
    emit: (event, payload) => call('RCTDeviceEventEmitter', 'emit', event, payload),
    emitFrom: (name, event, payload) => engine.enter(() => modules.get(name)?.emit(event, payload)),
    onView: screen.onView,
    address: url =>
      url.replace(/^(http|ws):\/\/localhost:8090/, (_, scheme: string) => service.replace('http', scheme)),
    show: file => void shown.push(file),
  };
  for (const [name, module] of Object.entries(createModules(native))) {
    modules.set(name, module && guard(name, module, report));
  }
  const nativeModules = new Proxy(
    {},
    {
      get: (_, name) => {
        if (typeof name !== 'string') return undefined;
        if (!modules.has(name)) report(`The stand-in has no native module ${name}`);
        return modules.get(name);
      },
    },
  );

  Object.assign(engine.globals, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, create: never) => callable.set(name, create),
    nativeModuleProxy: nativeModules,
    nativeFabricUIManager: screen.renderer,
    __nativeComponentRegistry__hasComponent: () => true,
    nativeLoggingHook: () => undefined, // hears what the app prints
    expo: createExpo(nativeModules),
  });
  engine.evaluate(`(${setClock})(${Date.parse(NOW)})`);
  engine.enter(() => engine.evaluate(readFileSync(findBundle(build, system), 'utf8'), `${system}.js`));
  call('AppRegistry', 'runApplication', 'zorvel', {rootTag: 1, initialProps: {}}, 1);
  return {...createHands(screen, faults), faults, shown, memory: native.memory, stop: engine.stop};
};
