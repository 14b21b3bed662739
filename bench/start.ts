import type { Browser } from 'playwright-core';
import type { Rolldown } from 'vite';
import type { Row } from './bench.ts';
import { median, type Visit, visit } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 11;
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
  const web = await servePage('web');
  const bare = await servePage('bare');
  const seen: { own: Visit; plain: Visit }[] = [];
  // In turns: a machine that slows down slows both.
  for (let i = 0; i < VISITS; i += 1) {
    seen.push({ own: await visit(browser, web.url), plain: await visit(browser, bare.url) });
  }
  await web.close();
  await bare.close();
  const row = (name: string, field: keyof Visit, show: (value: number) => string, aim?: number): Row => {
    const own = median(seen.map((one) => one.own[field]));
    const plain = median(seen.map((one) => one.plain[field]));
    return { name, selvo: show(own), bare: show(plain), ratio: own / plain, aim };
  };
  return [
    row('start: scripts loaded', 'scriptBytes', kB),
    { name: 'start: of these the models (before packing)', selvo: kB(modelBytes(web.built)), bare: '-' },
    row('start: processor time to the first screen', 'cpu', (ms) => `${Math.round(ms)} ms`, 2),
    row('start: memory after it', 'memory', kB, 2),
  ];
}
