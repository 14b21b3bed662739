/** By then the first screen stands, also on a slow line. */
const START = 3000;

/** Does what nobody waits for, once the start is over and nothing else is to do. */
export function whenIdle(work: () => unknown): void {
  setTimeout(() => (globalThis.requestIdleCallback ?? setTimeout)(() => void work()), START);
}
