import { useBackKey } from './useBackKey';
import { type SwipeHandler, useSwipeBack } from './useSwipeBack';

/** Asks a screen first, whichever way the system would lead back: its key or a swipe. Answering false lets it. */
export function useSystemBack(onBack: SwipeHandler): void {
  useBackKey(onBack);
  useSwipeBack(onBack);
}
