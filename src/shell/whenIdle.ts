/** By then the first screen stands, also on a slow line. */
const START = 3000;
/** Between one piece of work and the next that follows from it. */
const PAUSE = 100;

let works = 0;
let lastEnd = 0;

/** Work that somebody waits for, as calls and screens that load: what is only foreseen stays out of its way. */
export async function busyWith<T>(work: Promise<T>): Promise<T> {
  works += 1;
  try {
    return await work;
  } finally {
    works -= 1;
    lastEnd = Date.now();
  }
}

/** Loads what nobody waits for yet, piece by piece, while nothing else is to do. What fails loads when it is used. */
export function whenIdle(load: () => Promise<unknown>, start = START): void {
  const begin = () => {
    if (works || Date.now() - lastEnd < PAUSE) setTimeout(begin, PAUSE);
    else busyWith(load()).catch(() => {});
  };
  setTimeout(() => (globalThis.requestIdleCallback ?? setTimeout)(begin), start);
}

/** Asks for what a new screen can be used without, once it stands: the call would hold up its drawing. */
export const afterDrawing = (ask: () => unknown): void => void setTimeout(ask, 500);
