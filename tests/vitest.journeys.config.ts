import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

/** In ms, for one thing to appear. */
const PATIENCE = 60_000;

export default defineConfig({
  root: resolve(import.meta.dirname, '..'),
  test: {
    include: ['tests/journeys/**/*.test.ts'],
    // What journeys import is the same for all, and takes a while to load.
    isolate: false,
    // Each keeps a browser, its page and a server busy. More at once only wait for one another.
    maxWorkers: '50%',
    globalSetup: './tests/prepareJourneys.ts',
    // Each server keeps its data in memory.
    env: { SELVO_DATA: '' },
    // Limits end what hangs. What is only slow, on a busy machine, may take its time.
    provide: { patience: PATIENCE },
    expect: { poll: { timeout: PATIENCE } },
    testTimeout: 5 * PATIENCE,
    hookTimeout: 5 * PATIENCE,
    // One in a thousand fails by luck. `npm test` names each that needed its second try.
    retry: 1,
  },
});
