import type { ComponentType } from 'react';
import type { ModelRecord } from './store';
import { busyWith } from './whenIdle';

/**
 * What a feature tells the application about itself, in its `feature.ts`:
 *
 *   const routes = {
 *     ProductCart: screen(() => import('./CartView')),
 *   };
 *   export const cartFeature = defineFeature({ name: 'cart', models: [cart], routes });
 *   declare module '#/shell/feature' { interface FeatureRoutes { cart: typeof routes } }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features add their routes to it
export interface FeatureRoutes {}

type Union<T> = (T extends unknown ? (value: T) => void : never) extends (value: infer R) => void ? R : never;
type AllRoutes = Union<FeatureRoutes[keyof FeatureRoutes]>;

/** The key of every screen. */
export type RouteName = keyof AllRoutes & string;

/** The properties a screen is opened with. */
export type RouteProps<N extends RouteName> = AllRoutes[N] extends Screen<infer P> ? P : never;

/** Only parameters are looked at: asking for a screen's result here would make the types of screens and routes circular. */
interface ScreenModule {
  default: (props: never) => void;
}
type PropsOf<M> = M extends { default: (props: infer P) => void } ? (unknown extends P ? object : P) : never;

interface ScreenOptions {
  /** Whether a swipe from the edge closes the screen (yes, unless said otherwise). */
  slidePopEnabled?: boolean;
  /** Called for a swipe on a screen that it doesn't close; a screen that decides by itself takes `useSwipeBack`. */
  onSlidePop?: () => void;
}

export interface Screen<P = object> extends ScreenOptions {
  load: () => Promise<{ default: ComponentType<P> }>;
  /** There once its code has been loaded, for whatever reason. */
  Content?: ComponentType<P>;
  /** Its texts come with the start too. */
  isEarly?: boolean;
}

/** A screen whose code is loaded on its first visit. Its properties are those of the file's default export. */
export function screen<M extends ScreenModule>(load: () => Promise<M>, options?: ScreenOptions): Screen<PropsOf<M>> {
  type S = Screen<PropsOf<M>>;
  const made: S = {
    ...options,
    load: async () => {
      const loaded = await busyWith((load as unknown as S['load'])());
      made.Content = loaded.default;
      return loaded;
    },
  };
  return made;
}

/** A screen that nearly every start shows. Its code is part of the start, so all others take `screen`. */
export function startScreen<P extends object>(Content: (props: P) => void, options?: ScreenOptions): Screen<P> {
  const content = Content as ComponentType<P>;
  return { ...options, isEarly: true, Content: content, load: async () => ({ default: content }) };
}

/** What may float above all screens, from bottom to top. */
export const overlayLayers = [
  'aiEntry',
  'aiAgent',
  'halfMiniApp',
  'aiAssistant',
  'screenRecorder',
  'upgrade',
  'debugTools',
  'pushAudio',
] as const;
export type OverlayLayer = (typeof overlayLayers)[number];

export interface Feature {
  name: string;
  models?: readonly ModelRecord[];
  // biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own
  routes?: Record<string, Screen<any>>;
  /** Mounted once above all screens; each decides by itself when it shows. */
  overlays?: Partial<Record<OverlayLayer, ComponentType>>;
  /** Runs once, when the feature has come: fill `links`, add listeners. */
  start?: () => void;
}

// biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own
const screens = new Map<string, Screen<any>>();

export function defineFeature(feature: Feature): Feature {
  for (const [name, screen] of Object.entries(feature.routes ?? {})) screens.set(name, screen);
  return feature;
}

/** Whether a screen of this name exists. */
export const hasScreen = (name: string): boolean => screens.has(name);

/** A screen by its name, for a page that draws it as a part of its own. */
// biome-ignore lint/suspicious/noExplicitAny: as above
export const screenOf = (name: string): Screen<any> | undefined => screens.get(name);
