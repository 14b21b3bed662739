import type { ReactNode } from 'react';
import { addOverlay, isOverlayUp, removeOverlay, whenNoOverlay } from '#/kit/Portal';

/** The layer above all screens: `add` draws an element there and gives the key that `remove` takes. */
export const TopView = {
  add: (element: ReactNode): string => addOverlay(element),
  remove: (key: string): void => removeOverlay(key),
  has: (key: string): boolean => isOverlayUp(key),
  /** Settled once nothing is up. */
  whenEmpty: (): Promise<void> => whenNoOverlay(),
};

/** From bottom to top: dialogs, the loading mask, toasts. */
export const overlayOrder = { dialog: 0, loading: 1, toast: 2 } as const;
