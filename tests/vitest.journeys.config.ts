import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  root: resolve(import.meta.dirname, '..'),
  test: {
    include: ['tests/journeys/*.test.ts'],
    globalSetup: './tests/server.ts',
    testTimeout: 30_000,
    hookTimeout: 30_000,
    // A busy machine needs longer than the second that is usual.
    expect: { poll: { timeout: 10_000 } },
  },
});
