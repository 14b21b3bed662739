import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

const folders = ['src', 'web', 'gateway', 'miniapps', 'native', 'tools'];
const include = folders.map((folder) => `${folder}/**/*.test.{ts,tsx}`);

/** Whatever these put in a module's place would be there for the next file too. */
const replacingModules = folders
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)))
  .filter((file) => /\.test\.tsx?$/.test(file) && readFileSync(file, 'utf8').includes('vi.mock('));

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    root: import.meta.dirname,
    publicDir: false,
    test: {
      environment: 'jsdom',
      environmentOptions: { jsdom: { url: 'http://localhost/' } },
      setupFiles: ['./tests/setup.ts'],
      pool: 'threads',
      server: { deps: { inline: true } },
      silent: 'passed-only',
      restoreMocks: true,
      // Limits end what hangs. What is only slow, on a busy machine, may take its time.
      testTimeout: 60_000,
      hookTimeout: 60_000,
      unstubGlobals: true,
      projects: [
        // One world for all files is five times as fast; `freshApp` gives each test a clean application.
        { extends: true, test: { name: 'shared', include, exclude: replacingModules, isolate: false } },
        { extends: true, test: { name: 'apart', include: replacingModules, isolate: true } },
      ],
    },
  }),
);
