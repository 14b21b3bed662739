import { dirname, join } from 'node:path';
import { sourceFiles } from './sourceFiles.ts';

/** Imports and re-exports that load the other file at once: neither types nor `import()`. */
const LOADING = /^(?:import|export)\s(?!type\s)(?:[^;'"]*?\sfrom\s)?\s*['"]([#.][^'"]+|react-native)['"]/gm;
/** A folder whose files are all loaded at once, by a pattern. */
const LOADING_ALL = /import\.meta\.glob\b[^;]*?\('([^'*]+)\*\.ts',\s*\{[^}]*eager: true/g;

/** Circles of files that load each other at start, where one of them would find the other still empty. */
export function importCircles(files: ReadonlyMap<string, string>): string[] {
  const resolveFile = (from: string, name: string) => {
    // In a browser this is a file of our own, which brings the host's modules.
    if (name === 'react-native') return files.has('web/react-native.ts') ? 'web/react-native.ts' : undefined;
    const path = name.startsWith('#/') ? join('src', name.slice(2)) : join(dirname(from), name);
    return [path, `${path}.ts`, `${path}.tsx`].find((file) => files.has(file));
  };
  const circles: string[] = [];
  const done = new Set<string>();
  const visit = (file: string, trail: readonly string[]) => {
    if (trail.includes(file)) circles.push([...trail.slice(trail.indexOf(file)), file].join('\n    -> '));
    if (done.has(file)) return;
    done.add(file);
    const text = files.get(file) ?? '';
    for (const [, name = ''] of text.matchAll(LOADING)) {
      const next = resolveFile(file, name);
      if (next) visit(next, [...trail, file]);
    }
    for (const [, folder = ''] of text.matchAll(LOADING_ALL)) {
      const all = [...files.keys()].filter((other) => dirname(other) === join(dirname(file), folder, '.'));
      for (const next of all) visit(next, [...trail, file]);
    }
  };
  for (const file of files.keys()) visit(file, []);
  return circles;
}

export const checkImports = (): string[] => importCircles(sourceFiles('src', 'web', 'gateway'));
