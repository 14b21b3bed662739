import type { ReactNode } from 'react';
import { addOverlay, clearOverlays, isOverlayUp, removeOverlay, whenNoOverlay, whenOverlayGone } from '#/kit/Portal';

/** What pages have put there. */
const ofPages = new Set<string>();

/**
 * The layer above all screens: `add` draws an element there and gives the key that `remove` takes. What came later
 * lies above, so that a dialog can be answered while a mask waits below it; only toasts lie above everything.
 */
export const TopView = {
  add: (element: ReactNode): string => addOverlay(element),
  remove(key: string): void {
    ofPages.delete(key);
    removeOverlay(key);
  },
  /** As `add`, for what belongs to the page on top: it goes when a notice opens another one. */
  addForPage(element: ReactNode): string {
    const key = addOverlay(element);
    ofPages.add(key);
    return key;
  },
  removeForPages(): void {
    for (const key of ofPages) removeOverlay(key);
    ofPages.clear();
  },
  clear: (): void => clearOverlays(),
  has: (key: string): boolean => isOverlayUp(key),
  /** Settled once nothing is up. */
  whenEmpty: (): Promise<void> => whenNoOverlay(),
  /** Settled once this element is gone, whoever took it away. */
  whenGone: (key: string): Promise<void> => whenOverlayGone(key),
};
