import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The code of these folders without its tests, by path. */
export function sourceFiles(...folders: string[]): Map<string, string> {
  const paths = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((path) => join(folder, path)),
  );
  const code = paths.filter((path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path));
  return new Map(code.map((path) => [path, readFileSync(path, 'utf8')]));
}
