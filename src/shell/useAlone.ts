import { useState } from 'react';

/** Does one thing at a time: whatever is asked for meanwhile is left out. */
export interface Alone {
  (work: () => unknown): Promise<void>;
  isLocked: () => boolean;
}

export function useAlone(): Alone {
  const [alone] = useState((): Alone => {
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
  });
  return alone;
}
