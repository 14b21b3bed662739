import { useState } from 'react';

export type Busy = (work: () => unknown) => Promise<void>;

/** Does one thing at a time: whatever is asked for meanwhile is left out. */
export function useBusy(): Busy {
  const [alone] = useState(() => {
    let isLocked = false;
    return async (work: () => unknown) => {
      if (isLocked) return;
      isLocked = true;
      try {
        await work();
      } finally {
        isLocked = false;
      }
    };
  });
  return alone;
}
