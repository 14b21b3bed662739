import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useSteady } from './useSteady';
import { endOfWrites } from './writes';

/**
 * Runs when the screen is on top again after another one, and once more, with `isLate`, when what was sent off from
 * there is done only later.
 */
export function useReturn(run: (isLate?: boolean) => void): void {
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
        if (!isLeft) return;
        isLeft = false;
        // Right after the pages above have cleared up, and a sale goes on that they had interrupted.
        void Promise.resolve().then(() => back());
        void endOfWrites()?.then(() => {
          if (navigation.isFocused()) back(true);
        });
      }),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation, back]);
}
