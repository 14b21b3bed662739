import { createContext, runInContext } from 'node:vm';
import type { HostSystem } from './metro.ts';

/** A native view as the framework describes it to the host. */
interface View {
  name: string;
  children: View[];
}

const frame = { x: 0, y: 0, width: 390, height: 844 };
const screen = { width: frame.width, height: frame.height, scale: 2, fontScale: 1, densityDpi: 320 };
const nothing = () => undefined;
/** A module whose functions all do nothing. */
const silent = new Proxy({}, { get: () => nothing });

/** The same with constants. */
const moduleWith = (values: object) =>
  new Proxy({}, { get: (_, name) => (name === 'getConstants' ? () => values : nothing) });

type Answer = (error: null, values: unknown[]) => void;
/** Storage that holds nothing yet. */
const emptyStorage = new Proxy({}, { get: () => (_keys: unknown, answer: Answer) => answer(null, []) });

const silentModules: Record<HostSystem, string[]> = {
  android: ['ImageLoader', 'IntentAndroid', 'KeyboardObserver', 'NativeAnimatedModule', 'Networking'],
  ios: [
    'AccessibilityManager',
    'ImageLoader',
    'KeyboardObserver',
    'LinkingManager',
    'NativeAnimatedTurboModule',
    'Networking',
  ],
};

/** What the framework and its libraries ask of every host. The application's own host modules are missing. */
function platformModules(system: HostSystem, onError: (message: string) => void): Record<string, object> {
  const constants = {
    AppState: { initialAppState: 'active' },
    DeviceInfo: {
      Dimensions: { window: screen, screen, windowPhysicalPixels: screen, screenPhysicalPixels: screen },
    },
    PlatformConstants: {
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 86, patch: 0 },
      ...(system === 'android' ? { Version: 34, uiMode: 'normal' } : { osVersion: '18.0', interfaceIdiom: 'phone' }),
    },
    RNCSafeAreaContext: { initialWindowMetrics: { frame, insets: { top: 24, right: 0, bottom: 0, left: 0 } } },
    StatusBarManager: { HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 },
    SourceCode: { scriptURL: 'file:///selvo.js' },
  };
  return {
    ...Object.fromEntries(silentModules[system].map((name) => [name, silent])),
    ...Object.fromEntries(Object.entries(constants).map(([name, values]) => [name, moduleWith(values)])),
    RNCAsyncStorage: emptyStorage,
    ExceptionsManager: { reportException: (error: { message: string }) => onError(error.message) },
    NativeDOMCxx: {
      linkRootNode: () => ({}),
      measure: (_view: unknown, done: (...place: number[]) => void) => done(0, 0, frame.width, frame.height, 0, 0),
    },
    // A host that is never idle: what the application puts off loads more than a first screen needs.
    NativeIdleCallbacksCxx: silent,
    NativeMicrotasksCxx: { queueMicrotask },
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
  };
}

/** Takes native views and keeps the tree that was shown last. */
function viewManager() {
  let shown: View[] = [];
  const manager = {
    createNode: (_tag: number, name: string): View => ({ name, children: [] }),
    cloneNode: (view: View): View => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildren: (view: View, children: View[] = []): View => ({ ...view, children: [...children] }),
    cloneNodeWithNewProps: (view: View): View => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildrenAndProps: (view: View): View => ({ ...view, children: [] }),
    appendChild: (view: View, child: View) => void view.children.push(child),
    createChildSet: (): View[] => [],
    appendChildToSet: (views: View[], view: View) => void views.push(view),
    completeRoot: (_root: number, views: View[]) => {
      shown = views;
    },
    registerEventHandler: nothing,
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
  };
  const has = (views: View[], test: (view: View) => boolean): boolean =>
    views.some((view) => test(view) || has(view.children, test));
  return { manager, shows: (test: (view: View) => boolean) => has(shown, test) };
}

/** Timers as a host has them: known by number. They never keep this process alive, nor end it by an error. */
function playedTimers(onError: (message: string) => void) {
  let isOver = false;
  const timer =
    (start: typeof setTimeout | typeof setInterval) =>
    (run: () => void, time = 0): number => {
      const runSafely = () => {
        try {
          if (!isOver) run();
        } catch (error) {
          onError((error as Error).message);
        }
      };
      return Number(start(runSafely, time).unref());
    };
  const end = () => {
    isOver = true;
  };
  return { timer, end };
}

interface AppRegistry {
  getAppKeys(): string[];
  runApplication(name: string, parameters: { rootTag: number; initialProps: object; fabric: boolean }): void;
}

/**
 * Loads the scripts one after the other into one fresh script engine, as a native host does, and opens the
 * application. Throws unless each has registered its root and the first screen has drawn native views.
 */
export async function startTogether(system: HostSystem, scripts: Record<string, string>): Promise<void> {
  const errors: string[] = [];
  const noteError = (message: string) => void errors.push(message);
  const modules = platformModules(system, noteError);
  const { timer, end } = playedTimers(noteError);
  const views = viewManager();
  const callable: Record<string, () => unknown> = {};
  const engine = createContext({
    console: silent,
    setTimeout: timer(setTimeout),
    setInterval: timer(setInterval),
    requestAnimationFrame: timer(setTimeout),
    clearTimeout,
    clearInterval,
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeModuleProxy: modules,
    nativeFabricUIManager: views.manager,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => unknown) => {
      callable[name] = load;
    },
  });

  for (const [name, code] of Object.entries(scripts)) runInContext(code, engine, { filename: `${name}.js` });
  const registry = callable.AppRegistry?.() as AppRegistry;
  const roots = registry.getAppKeys();
  const missing = ['SelvoKit', 'Selvo'].filter((name) => !roots.includes(name));
  if (missing.length) throw new Error(`No script registered ${missing.join(' and ')}, only ${roots.join(', ')}.`);

  registry.runApplication('Selvo', { rootTag: 1, initialProps: {}, fabric: true });
  const isDrawn = () => views.shows(({ name, children }) => name === 'RNSScreenContentWrapper' && children.length > 0);
  for (let waited = 0; !isDrawn() && !errors.length && waited < 5000; waited += 20) {
    await new Promise((done) => setTimeout(done, 20));
  }
  end();
  if (errors.length || !isDrawn()) {
    throw new Error(`On ${system} the first screen was not drawn. ${errors.join('\n')}`);
  }
}
