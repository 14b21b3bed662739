import { useState } from 'react';

/** Does one thing at a time: whatever is asked for meanwhile is left out. */
export interface Alone {
  (work: () => unknown): Promise<void>;
  /** Waits for what is under way, for a confirmation that comes right after the last choice. Nothing else waits with it. */
  afterwards: (work: () => unknown) => Promise<void>;
  isLocked: () => boolean;
}

/** For what several screens share; a screen's own work takes `useAlone`. */
export function oneAtATime(): Alone {
  let isLocked = false;
  let underWay: Promise<unknown> = Promise.resolve();
  const finish = async (work: () => unknown) => {
    try {
      await work();
    } finally {
      isLocked = false;
    }
  };
  const run = async (work: () => unknown) => {
    if (isLocked) return;
    isLocked = true;
    const done = finish(work);
    underWay = done.catch(() => {});
    await done;
  };
  let isAwaited = false;
  const afterwards = async (work: () => unknown) => {
    if (isAwaited) return;
    isAwaited = true;
    try {
      await underWay;
      await run(work);
    } finally {
      isAwaited = false;
    }
  };
  return Object.assign(run, { afterwards, isLocked: () => isLocked });
}

export const useAlone = (): Alone => useState(oneAtATime)[0];
