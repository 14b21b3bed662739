import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useRef } from 'react';
import { useSteady } from './useSteady';

/** By route: how to take back what screens asked for that are gone while their route is still open. */
const left = new Map<string, Array<() => void>>();

/**
 * Runs once when the current screen's route leaves the stack, and not when the screen is only drawn anew, as after a
 * change of language or an error.
 */
export function useRouteClosed(run: () => void): void {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  const close = useSteady(run);
  useEffect(() => {
    if (!navigation || !key) return close;
    for (const takeBack of left.get(key) ?? []) takeBack();
    left.delete(key);
    const takeBack = navigation.addListener('state', ({ data: { state } }) => {
      if (state.routes.some((route) => route.key === key)) return;
      takeBack();
      left.delete(key);
      close();
    });
    return () => void left.set(key, [...(left.get(key) ?? []), takeBack]);
  }, [navigation, key, close]);
}

/** Whether the current screen's route has left the stack; answers that arrive later lead nowhere. */
export function useIsClosed(): Readonly<RefObject<boolean>> {
  const isClosed = useRef(false);
  useRouteClosed(() => {
    isClosed.current = true;
  });
  return isClosed;
}
