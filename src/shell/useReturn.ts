import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useSteady } from './useSteady';

/** Runs when the screen is on top again after another one. */
export function useReturn(run: () => void): void {
  const navigation = useContext(NavigationContext);
  const back = useSteady(run);
  useEffect(() => {
    if (!navigation) return;
    let isLeft = !navigation.isFocused();
    const ends = [
      navigation.addListener('blur', () => {
        isLeft = true;
      }),
      navigation.addListener('focus', () => {
        if (isLeft) back();
        isLeft = false;
      }),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation, back]);
}
