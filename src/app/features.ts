import { useSyncExternalStore } from 'react';
import type { Feature, Screen } from '#/shell/feature';
import { once } from '#/shell/once';
import { getStore } from '#/shell/store';
import { startFeature } from './startFeature';

let features: readonly Feature[] = [startFeature];
const listeners = new Set<() => void>();

function onFeatures(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The features that are there; draws again when the others have come. */
export const useFeatures = (): readonly Feature[] => useSyncExternalStore(onFeatures, () => features);

/** Brings the features that the start goes without. They load behind the login, or when something is asked of them. */
export const loadFeatures = once(async () => {
  const { laterFeatures } = await import('./laterFeatures');
  getStore().addRest(modelsOf(laterFeatures));
  features = [startFeature, ...laterFeatures];
  for (const listener of listeners) listener();
  for (const feature of laterFeatures) feature.start?.();
  return features;
});

export const modelsOf = (some: readonly Feature[]) => some.flatMap(({ models = [] }) => models);

/** Their screens by key. */
export const routesOf = (some: readonly Feature[]): Array<[string, Screen]> =>
  some.flatMap(({ routes = {} }) => Object.entries(routes));
