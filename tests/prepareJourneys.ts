import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import type { TestProject } from 'vitest/node';
import { findBrowser } from './browser.ts';

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built page. */
    page: string;
    /** How long, in ms, a journey waits for one thing to appear. */
    patience: number;
  }
}

/** What all journeys need, made once before they begin: the built page, and a browser that can be started. */
export default async function prepareJourneys(project: TestProject): Promise<() => void> {
  const outDir = mkdtempSync(join(tmpdir(), 'selvo-journeys-'));
  findBrowser();
  // What is tested is the page as it ships, not a test build of it.
  process.env.NODE_ENV = 'production';
  await build({ logLevel: 'warn', build: { outDir } });
  process.env.NODE_ENV = 'test';
  project.provide('page', outDir);
  return () => rmSync(outDir, { recursive: true, force: true });
}
