/** Runs at once, then at most once in `wait` ms; what is asked for in between runs once, when they are over. */
export function rateLimited(run: () => void, wait: number): (() => void) & { cancel: () => void } {
  let last = Number.NEGATIVE_INFINITY;
  let timer: ReturnType<typeof setTimeout> | undefined;
  function stop(): void {
    clearTimeout(timer);
    timer = undefined;
  }
  function runNow(): void {
    stop();
    last = Date.now();
    run();
  }
  function ask(): void {
    const passed = Date.now() - last;
    // Somebody may have set the clock back.
    if (passed >= wait || passed < 0) runNow();
    else timer ??= setTimeout(runNow, wait - passed);
  }
  return Object.assign(ask, {
    cancel() {
      stop();
      last = Number.NEGATIVE_INFINITY;
    },
  });
}
