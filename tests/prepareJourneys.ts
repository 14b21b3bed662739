import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** Where the built page is served while journeys run. */
    address: string;
    /** How long, in ms, a journey waits for one thing to appear. */
    patience: number;
  }
}

/** Builds the page once for all journeys and serves it, with the local gateway behind it, on a free port. */
export default async function serveBuiltPage(project: TestProject): Promise<() => Promise<void>> {
  const folder = mkdtempSync(join(tmpdir(), 'selvo-journeys-'));
  const outDir = join(folder, 'page');
  process.env.SELVO_DATA = join(folder, 'data');
  // What is tested is the page as it ships, not a test build of it.
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'warn', build: { outDir } });
  const server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0, host: 'localhost' } });
  process.env.NODE_ENV = 'test';
  project.provide('address', server.resolvedUrls?.local[0] ?? '');
  return async () => {
    await server.close();
    rmSync(folder, { recursive: true, force: true });
  };
}
