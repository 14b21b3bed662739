import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildPage } from '../tools/buildPage';

const HERE = import.meta.dirname;

function filesIn(folder: string): string[] {
  const files = readdirSync(join(HERE, folder), { recursive: true, withFileTypes: true }).filter((one) => one.isFile());
  return files.map(({ parentPath, name }) => join(parentPath, name)).sort();
}

/** The version of a mini-app: another one as soon as anything in its source, or in what all share, is changed. */
export function versionOf(folder: string): string {
  const hash = createHash('sha256');
  for (const file of [join(HERE, '../tools/buildPage.ts'), ...filesIn('kit'), ...filesIn(folder)])
    hash.update(readFileSync(file));
  return hash.digest('hex').slice(0, 12);
}

/** Makes one page, which needs nothing beside itself, of `<folder>/main.ts` and all that it imports. */
export const buildMiniApp = (folder: string): Promise<string> => buildPage(join(HERE, folder, 'main.ts'));
