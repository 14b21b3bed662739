import { useRef } from 'react';
import { useSteady } from '#/shell/useSteady';

/** Runs once in the life of a screen, which several causes may want to close. */
export function useOnce<A extends unknown[]>(run: (...args: A) => void): (...args: A) => void {
  const isDone = useRef(false);
  return useSteady((...args: A) => {
    if (isDone.current) return;
    isDone.current = true;
    run(...args);
  });
}
