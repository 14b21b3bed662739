import { useLayoutEffect, useSyncExternalStore } from 'react';

/** Counts what is drawn over a page, for what would cover it. */
function counter() {
  let count = 0;
  const watchers = new Set<() => void>();

  function add(change: number): void {
    count += change;
    for (const tell of watchers) tell();
  }

  function subscribe(tell: () => void): () => void {
    watchers.add(tell);
    return () => watchers.delete(tell);
  }

  return {
    useAsUp: (isUp = true): void =>
      useLayoutEffect(() => {
        if (!isUp) return;
        add(1);
        return () => add(-1);
      }, [isUp]),
    useIsUp: (): boolean => useSyncExternalStore(subscribe, () => count > 0),
  };
}

/** Dialogs stand in the middle of the screen. */
export const { useAsUp: useAsDialog, useIsUp: useIsDialogUp } = counter();

/** Panels come up from a side of their page, and lie below whatever floats above all pages. */
export const { useAsUp: useAsPanel, useIsUp: useIsPanelUp } = counter();
