import { type DependencyList, useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Asks a handler when the system's back key is pressed; true keeps the key from those below. @public */
export function useBackHandler(handler: () => boolean, dependencies: DependencyList = []): void {
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => listener.remove();
  }, [handler, ...dependencies]);
}
