import { useLayoutEffect, useSyncExternalStore } from 'react';

let count = 0;
const watchers = new Set<() => void>();

function add(change: number): void {
  count += change;
  for (const tell of watchers) tell();
}

/** Counts a dialog as up while it is drawn. */
export const useAsDialog = (): void =>
  useLayoutEffect(() => {
    add(1);
    return () => add(-1);
  }, []);

function subscribe(tell: () => void): () => void {
  watchers.add(tell);
  return () => watchers.delete(tell);
}

/** Whether a dialog stands in the middle of the screen, for what would cover it there. */
export const useIsDialogUp = (): boolean => useSyncExternalStore(subscribe, () => count > 0);
