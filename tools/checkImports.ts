import { dirname, join } from 'node:path';
import { sourceFiles } from './sourceFiles.ts';

/** Imports and re-exports that load the other file at once: neither types nor `import()`. */
const LOADING = /^(?:import|export)\s(?!type\s)(?:[^;'"]*?\sfrom\s)?\s*['"]([#.][^'"]+)['"]/gm;

/** Circles of files that load each other at start, where one of them would find the other still empty. */
export function importCircles(files: ReadonlyMap<string, string>): string[] {
  const resolveFile = (from: string, name: string) => {
    const path = name.startsWith('#/') ? join('src', name.slice(2)) : join(dirname(from), name);
    return [path, `${path}.ts`, `${path}.tsx`].find((file) => files.has(file));
  };
  const circles: string[] = [];
  const done = new Set<string>();
  const visit = (file: string, trail: readonly string[]) => {
    if (trail.includes(file)) circles.push([...trail.slice(trail.indexOf(file)), file].join('\n    -> '));
    if (done.has(file)) return;
    done.add(file);
    for (const [, name = ''] of (files.get(file) ?? '').matchAll(LOADING)) {
      const next = resolveFile(file, name);
      if (next) visit(next, [...trail, file]);
    }
  };
  for (const file of files.keys()) visit(file, []);
  return circles;
}

export const checkImports = (): string[] => importCircles(sourceFiles('src', 'web', 'gateway'));
