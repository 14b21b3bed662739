import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Asks a screen, or what comes up over it, first when the back key is pressed; answering false leaves the press to
 * what lies below. A screen above this one has the key for itself.
 */
export function useBackKey(onPress: () => boolean): void {
  const screen = useContext(NavigationContext);
  const press = useEffectEvent(() => screen?.isFocused() !== false && onPress());
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => listener.remove();
  }, []);
}
