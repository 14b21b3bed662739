/** By then the first screen stands, also on a slow line. */
const START = 3000;

/** Loads what nobody waits for yet, once the start is over and nothing else is to do. What fails loads when it is used. */
export function whenIdle(load: () => Promise<unknown>): void {
  setTimeout(() => (globalThis.requestIdleCallback ?? setTimeout)(() => void load().catch(() => {})), START);
}

/** Asks for what a new screen can be used without, once it stands: the call would hold up its drawing. */
export const afterDrawing = (ask: () => void): void => void setTimeout(ask, 500);
