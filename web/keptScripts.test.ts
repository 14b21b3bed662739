/*
 * Checks how importKept fetches a script's files before running it, with a fake clock and a spy in
 * place of fetch. The module remembers files by name from one test to the next, so the tests use
 * names of their own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { importKept } from './keptScripts';

/**
 * Hoisted above the imports: keptScripts binds fetch as it loads, and would hold the real one if
 * the spy came later.
 */
const ask = vi.hoisted(() => vi.spyOn(globalThis, 'fetch'));
const askedFor = () => ask.mock.calls.map(([path]) => path);

beforeEach(() => {
  vi.useFakeTimers();
  // The reset also drops answers queued with the Once calls. Each call gets a new Response, as a
  // body can be read only once.
  ask.mockReset().mockImplementation(async () => new Response('script'));
});

it('runs a script once all are there that it needs, and asks again for what the line has dropped', async () => {
  const run = vi.fn(async () => 'screen');
  ask.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  ask.mockResolvedValueOnce(new Response(null, { status: 502 }));
  const screen = importKept(run, ['assets/a.js', 'assets/b.js', 'assets/c.js']);
  // The failed fetch of a.js and the 502 for b.js both lead to a first pause of 300 ms: at 200 ms
  // they are still missing, at 400 ms they have come.
  await vi.advanceTimersByTimeAsync(200);
  expect(run).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(await screen).toBe('screen');
  expect(askedFor()).toEqual(['/assets/a.js', '/assets/b.js', '/assets/c.js', '/assets/a.js', '/assets/b.js']);
});

const silent = () => new Promise<never>(() => {});

// The last two columns are the seconds that pass and the requests expected. A dead line is asked
// at once and after pauses of 300, 1000 and 3000 ms: four times within 5 s. Silence ends in a
// timeout after 20 s, which isn't tried again.
it.each([
  ['is dead', () => Promise.reject(new TypeError('Failed to fetch')), 5, 4],
  ['is silent', silent, 20, 1],
  ['falls silent', async () => new Response(new ReadableStream({ pull: silent })), 20, 1],
])(
  'gives up on a line that %s, and asks anew for the next who wants the script',
  async (line, answer, seconds, times) => {
    const name = `assets/${line}.js`;
    ask.mockImplementation(answer);
    // The expectation is attached before the clock moves, or the rejection would come while nobody
    // handles it.
    const refused = expect(importKept(async () => 'screen', [name])).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    await refused;
    expect(askedFor()).toEqual(Array(times).fill(`/${name}`));
    ask.mockResolvedValue(new Response('script'));
    expect(await importKept(async () => 'screen', [name])).toBe('screen');
  },
);

// Bytes come at 15, 30 and 45 s, and the end at 60 s. The limit of 20 s counts anew for each read,
// so the whole may take longer.
it('lets a slow line take its time', async () => {
  let pieces = 0;
  const pull = async (content: ReadableStreamDefaultController) => {
    await new Promise((done) => setTimeout(done, 15_000));
    if (++pieces > 3) content.close();
    else content.enqueue(new Uint8Array(1));
  };
  ask.mockResolvedValue(new Response(new ReadableStream({ pull })));
  const screen = importKept(async () => 'screen', ['assets/slow.js']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await screen).toBe('screen');
});
