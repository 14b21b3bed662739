import { useState } from 'react';

/** Does one thing at a time: whatever is asked for meanwhile is left out. */
export interface Alone {
  (work: () => unknown): Promise<void>;
  isLocked: () => boolean;
}

/** For what several screens share; a screen's own work takes `useAlone`. */
export function oneAtATime(): Alone {
  let isLocked = false;
  const run = async (work: () => unknown) => {
    if (isLocked) return;
    isLocked = true;
    try {
      await work();
    } finally {
      isLocked = false;
    }
  };
  return Object.assign(run, { isLocked: () => isLocked });
}

export const useAlone = (): Alone => useState(oneAtATime)[0];
