import { createContext, useContext, useEffect, useEffectEvent } from 'react';

/** Answers whether it has dealt with the swipe; false lets it close the screen. */
export type SwipeHandler = () => boolean;

/** Where the handlers of a screen are kept; gives back what takes one away again. */
export const SwipeBackContext = createContext<(handler: SwipeHandler) => () => void>(() => () => {});

/** Asks a screen first when a swipe from the edge would close it. */
export function useSwipeBack(onSwipe: SwipeHandler): void {
  const register = useContext(SwipeBackContext);
  const swipe = useEffectEvent(onSwipe);
  useEffect(() => register(() => swipe()), [register]);
}
