import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useCallback, useSyncExternalStore } from 'react';
import { Portal } from '#/kit/Portal';

/** False while another screen lies above this one, as after a press on a notice. */
export function useIsOnTop(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (redraw: () => void) => {
      const ends = [navigation?.addListener('focus', redraw), navigation?.addListener('blur', redraw)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() !== false);
}

/** Draws its children above all of the page, its bars included; they go and come back with the page. */
export function PageOverlay({ children }: { children: ReactNode }) {
  return useIsOnTop() && <Portal isOwnLayer>{children}</Portal>;
}
