import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';

export interface BuiltPage {
  folder: string;
  remove: () => void;
}

/** Builds the page as it ships, for another deployment if one is named. */
export async function buildFor(deployment?: string): Promise<BuiltPage> {
  const folder = mkdtempSync(join(tmpdir(), 'selvo-journeys-'));
  const { NODE_ENV } = process.env;
  // What is tested is no test build of it.
  process.env.NODE_ENV = 'production';
  if (deployment) process.env.SELVO_DEPLOYMENT = deployment;
  await build({ logLevel: 'warn', build: { outDir: folder } });
  if (deployment) delete process.env.SELVO_DEPLOYMENT;
  process.env.NODE_ENV = NODE_ENV;
  return { folder, remove: () => rmSync(folder, { recursive: true, force: true }) };
}
