import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Puts off what closes or replaces the screen until no other one lies above it, which would go in its place. */
export function useWhenOnTop(): (work: () => void) => void {
  const screen = useContext(NavigationContext);
  return (work) => {
    if (screen?.isFocused() !== false) {
      work();
      return;
    }
    const stop = screen.addListener('focus', () => {
      stop();
      // Right after the sale below has come back, which may be what the work leads to.
      void Promise.resolve().then(work);
    });
  };
}
