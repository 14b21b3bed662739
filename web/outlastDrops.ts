import { wait } from '#/shell/clock';

/** A line that drops is mostly back by then. In ms. */
const PAUSES = [300, 1000, 3000];

/** Asks again where the line has dropped. One that has fallen silent has taken its time already. */
export async function outlastDrops<T>(ask: () => Promise<T>): Promise<T> {
  for (const pause of PAUSES) {
    try {
      return await ask();
    } catch (error) {
      if ((error as Error).name === 'TimeoutError') throw error;
    }
    await wait(pause);
  }
  return ask();
}
