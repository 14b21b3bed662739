/** How long a burst of presses may pause. */
const PAUSE = 400;

/**
 * Lets a burst of changes become one. `change` sends the last of them once the presses pause; `finish` sends at once
 * what still waits. Both end when everything sent has its answer.
 */
export function lastOfBurst<P, R>(isSame: (a: P, b: P) => boolean, send: (change: P) => Promise<R>) {
  let waiting: { change: P; go: () => void } | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let sent: Promise<R | undefined> = Promise.resolve(undefined);

  function finish(): Promise<unknown> {
    clearTimeout(timer);
    const last = waiting;
    waiting = undefined;
    last?.go();
    return sent.catch(() => {});
  }

  function begin(change: P): void {
    const before = sent;
    const burst = { change, go: () => {} };
    sent = new Promise<R>((done, fail) => {
      burst.go = () => {
        const answer = send(burst.change);
        Promise.allSettled([before]).then(() => answer.then(done, fail));
      };
    });
    waiting = burst;
  }

  return {
    change(change: P): Promise<R | undefined> {
      if (waiting && !isSame(waiting.change, change)) void finish();
      if (waiting) waiting.change = change;
      else begin(change);
      clearTimeout(timer);
      timer = setTimeout(finish, PAUSE);
      return sent;
    },
    finish,
  };
}
