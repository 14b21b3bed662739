import { useEffect } from 'react';
import { useSteady } from '#/shell/useSteady';

/** In ms. Who looks something up in the shop talks on before that. */
const TOO_LONG = 60000;

/** Runs when nothing new is heard for too long. `heard` is the sentence so far, and nothing while nobody listens. */
export function useSilence(heard: string | undefined, onSilence: () => void): void {
  const end = useSteady(onSilence);
  useEffect(() => {
    if (heard === undefined) return;
    const timer = setTimeout(end, TOO_LONG);
    return () => clearTimeout(timer);
  }, [heard, end]);
}
