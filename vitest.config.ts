import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    root: import.meta.dirname,
    publicDir: false,
    test: {
      include: ['{src,web,gateway,native,tools}/**/*.test.{ts,tsx}'],
      environment: 'jsdom',
      environmentOptions: { jsdom: { url: 'http://localhost/' } },
      setupFiles: ['./tests/setup.ts'],
      // One world for all files is five times as fast; `freshApp` gives each test a clean application.
      pool: 'threads',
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
