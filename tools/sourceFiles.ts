import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const isTest = (path: string): boolean => /^tests\/|\.test\.tsx?$/.test(path);

/** The code of these folders with its tests, by path. */
export function codeFiles(...folders: string[]): Map<string, string> {
  const paths = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((path) => join(folder, path)),
  );
  const code = paths.filter((path) => /\.tsx?$/.test(path));
  return new Map(code.map((path) => [path, readFileSync(path, 'utf8')]));
}

/** The code of these folders without its tests, by path. */
export const sourceFiles = (...folders: string[]): Map<string, string> =>
  new Map([...codeFiles(...folders)].filter(([path]) => !isTest(path)));
