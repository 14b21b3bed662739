import { useEffect } from 'react';

const isWritten = ({ key, target }: KeyboardEvent) =>
  key === ' ' && target instanceof Element && target.matches('input, textarea');

function ignorePress(event: KeyboardEvent): void {
  if ((event.key !== 'Enter' && event.key !== ' ') || isWritten(event)) return;
  event.preventDefault();
  event.stopPropagation();
}

/** While a mask covers the page, the keyboard of a browser presses nothing either. */
export function useKeysBlocked(isBlocked: boolean): void {
  useEffect(() => {
    if (!isBlocked) return;
    window.addEventListener('keydown', ignorePress, { capture: true });
    return () => window.removeEventListener('keydown', ignorePress, { capture: true });
  }, [isBlocked]);
}
