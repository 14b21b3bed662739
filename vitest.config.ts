import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

const folders = ['src', 'web', 'gateway', 'miniapps', 'native', 'tools'];

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    root: import.meta.dirname,
    publicDir: false,
    test: {
      include: folders.map((folder) => `${folder}/**/*.test.{ts,tsx}`),
      environment: 'jsdom',
      environmentOptions: { jsdom: { url: 'http://localhost/' } },
      setupFiles: ['./tests/setup.ts'],
      pool: 'threads',
      // One page for many files is several times as fast; `tests/setup.ts` gives each file modules of its own.
      isolate: false,
      server: { deps: { inline: true } },
      silent: 'passed-only',
      restoreMocks: true,
      // Limits end what hangs. What is only slow, on a busy machine, may take its time.
      testTimeout: 60_000,
      hookTimeout: 60_000,
      unstubGlobals: true,
    },
  }),
);
