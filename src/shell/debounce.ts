import { useState } from 'react';
import { useSteady } from './useSteady';

/** Runs at once; calls that follow within the span make one more run, a span after the last of them. */
function debounce(run: () => void, span: number): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isAwaited = false;
  const end = () => {
    timer = undefined;
    if (isAwaited) run();
    isAwaited = false;
  };
  return () => {
    if (timer === undefined) run();
    else isAwaited = true;
    clearTimeout(timer);
    timer = setTimeout(end, span);
  };
}

/** A debounced function that lasts as long as the component and runs what the latest drawing handed over. */
export function useDebounced(run: () => void, span: number): () => void {
  const latest = useSteady(run);
  const [debounced] = useState(() => debounce(latest, span));
  return debounced;
}
