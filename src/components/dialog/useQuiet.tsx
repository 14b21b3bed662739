import { useEffect, useState } from 'react';
import { askInQuiet } from './askInQuiet';

let lastPlace = 0;

/** Holds a place among what floats, and draws nothing there. */
function Place({ onTake }: { onTake: (place: number) => void }) {
  useEffect(() => {
    lastPlace += 1;
    onTake(lastPlace);
    return () => onTake(0);
  }, [onTake]);
  return null;
}

/**
 * When `askInQuiet` would show a question, for dialogs that change while they are up: a number as long as they may show,
 * else 0. Give it to them as their key, since what has swept them away leaves the next ones a new place.
 */
export function useQuiet(isWanted: boolean): number {
  const [place, setPlace] = useState(0);
  useEffect(() => (isWanted ? askInQuiet(<Place onTake={setPlace} />) : undefined), [isWanted]);
  return place;
}
