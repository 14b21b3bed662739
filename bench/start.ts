import type { Browser } from 'playwright-core';
import type { Rolldown } from 'vite';
import type { Row } from './bench.ts';
import { median, type Visit, visit } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 7;
const kB = (bytes: number) => `${Math.round(bytes / 1000)} kB`;

/** Length of the code of all models: it grows with the features and loads at the start by design. */
function modelBytes({ output }: Rolldown.RolldownOutput): number {
  return output
    .flatMap((file) => (file.type === 'chunk' ? Object.values(file.modules) : []))
    .filter(({ code }) => code?.includes('defineModel('))
    .reduce((sum, { renderedLength }) => sum + renderedLength, 0);
}

/** The start of the application beside a page that shows one screen with the same libraries. */
export async function benchStart(browser: Browser): Promise<Row[]> {
  const visits: Visit[][] = [];
  let models = 0;
  for (const name of ['web', 'bare'] as const) {
    const { url, built, close } = await servePage(name);
    if (name === 'web') models = modelBytes(built);
    const seen: Visit[] = [];
    for (let i = 0; i < VISITS; i += 1) seen.push(await visit(browser, url));
    visits.push(seen);
    await close();
  }
  const row = (name: string, field: keyof Visit, show: (value: number) => string, aim?: number): Row => {
    const [own = 0, plain = 0] = visits.map((seen) => median(seen.map((one) => one[field])));
    return { name, selvo: show(own), bare: show(plain), ratio: own / plain, aim };
  };
  return [
    row('start: scripts loaded', 'scriptBytes', kB),
    { name: 'start: of these the models (before packing)', selvo: kB(models), bare: '-' },
    row('start: processor time to the first screen', 'cpu', (ms) => `${Math.round(ms)} ms`, 2),
    row('start: memory after it', 'memory', kB, 2),
  ];
}
