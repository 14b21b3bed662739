import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { isANDROID } from './platform';

/** Asks a screen first when the back key is pressed; answering false leaves the press to the screens below. */
export function useBackKey(onPress: () => boolean): void {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isANDROID) return undefined;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => listener.remove();
  }, []);
}
