import { useState } from 'react';

export interface Alone {
  isLocked: () => boolean;
  /** Does nothing while something else is under way. */
  run: (work: () => Promise<void>) => Promise<void>;
}

/** One operation at a time. However it ends, the next one can begin. */
export function useAlone(): Alone {
  const [alone] = useState((): Alone => {
    let isLocked = false;
    return {
      isLocked: () => isLocked,
      async run(work) {
        if (isLocked) return;
        isLocked = true;
        try {
          await work();
        } finally {
          isLocked = false;
        }
      },
    };
  });
  return alone;
}
