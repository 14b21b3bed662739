import { type ComponentType, type LazyExoticComponent, lazy } from 'react';
import type { ModelRecord } from './store';

/**
 * What a feature tells the application about itself, in its `feature.ts`:
 *
 *   const routes = {
 *     ProductCart: screen<{ shopId: string }>(() => import('./CartView')),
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

export interface Screen<P> {
  component: LazyExoticComponent<ComponentType<P>>;
  /** Whether a swipe from the edge closes the screen (yes, unless said otherwise). */
  slidePopEnabled?: boolean;
  onSlidePop?: () => void;
}

type ScreenOptions = Omit<Screen<unknown>, 'component'>;

/** A screen whose code is loaded on its first visit. */
export function screen<P extends object = object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  options: ScreenOptions = {},
): Screen<P> {
  return { ...options, component: lazy(load) as LazyExoticComponent<ComponentType<P>> };
}

export interface Feature {
  name: string;
  models?: readonly ModelRecord[];
  // biome-ignore lint/suspicious/noExplicitAny: each screen has properties of its own
  routes?: Record<string, Screen<any>>;
  /** Drawn once above all screens, from bottom to top. */
  overlays?: readonly ComponentType[];
  /** Runs once, after the store exists and before the first screen: fill `links`, add listeners. */
  start?: () => void;
}

export function defineFeature(feature: Feature): Feature {
  return feature;
}
