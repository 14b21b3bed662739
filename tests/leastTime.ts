/** How long work takes when nothing else holds it up, in ms: the best of several tries, as the machine may be busy. */
export function leastTime(work: () => unknown): number {
  const times = Array.from({ length: 5 }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  return Math.min(...times);
}
