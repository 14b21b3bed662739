interface WaitingLine<T> {
  /** What everybody hears, or after `limit` ms what `otherwise` gives. */
  wait: (limit: number, otherwise: () => T) => Promise<T>;
  /** Answers whoever waits. */
  settle: (value: T) => void;
}

/** Several may wait for the same event, each for a limited time. */
export function waitingLine<T>(): WaitingLine<T> {
  const waiting = new Set<(value: T) => void>();
  return {
    wait: (limit, otherwise) =>
      new Promise((resolve) => {
        const end = (value: T) => {
          clearTimeout(timer);
          waiting.delete(end);
          resolve(value);
        };
        const timer = setTimeout(() => end(otherwise()), limit);
        waiting.add(end);
      }),
    settle(value) {
      for (const end of [...waiting]) end(value);
    },
  };
}
