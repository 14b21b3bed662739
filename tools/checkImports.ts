import { dirname, join } from 'node:path';
import { targetOf, withoutEnd } from './checkFloors.ts';
import { codeFiles } from './sourceFiles.ts';

/** Imports and re-exports, types too. What `import()` brings is asked for later, when everything else is there. */
const IMPORT = /^(?:import|export)\s(type\s)?(?:[^;'"]*?\sfrom\s)?\s*['"]([#.][^'"]+|react-native)['"]/gm;
/** A folder whose files are all loaded at once, by a pattern. */
const LOADING_ALL = /import\.meta\.glob\b[^;]*?\('([^'*]+)\*\.ts',\s*\{[^}]*eager: true/g;

/** What `react-native` is in a browser: a file of our own, which brings the host's modules. Its types are the package's. */
const PLATFORM = 'web/react-native.ts';
const isOfPlatform = (file: string) => /\.(web|native|android|ios)\./.test(file);

interface Need {
  file: string;
  isType: boolean;
}

/** What each file needs. */
function needsIn(files: ReadonlyMap<string, string>): Map<string, Need[]> {
  const named = new Map<string, string[]>();
  for (const file of files.keys()) named.set(withoutEnd(file), [...(named.get(withoutEnd(file)) ?? []), file]);
  const needsOf = (file: string, text: string): Need[] => [
    ...[...text.matchAll(IMPORT)].flatMap(([, type, name = '']) => {
      const found = name === 'react-native' ? [PLATFORM] : (named.get(targetOf(file, name)) ?? []);
      const isType = Boolean(type);
      return found.filter((one) => !isType || !isOfPlatform(one)).map((one) => ({ file: one, isType }));
    }),
    ...[...text.matchAll(LOADING_ALL)].flatMap(([, folder = '']) =>
      [...files.keys()]
        .filter((other) => dirname(other) === join(dirname(file), folder, '.'))
        .map((other) => ({ file: other, isType: false })),
    ),
  ];
  return new Map([...files].map(([file, text]) => [file, needsOf(file, text)]));
}

function circlesIn(needs: ReadonlyMap<string, readonly Need[]>, counts: (need: Need) => boolean): string[][] {
  const circles: string[][] = [];
  const done = new Set<string>();
  const visit = (file: string, trail: readonly string[]) => {
    if (trail.includes(file)) circles.push([...trail.slice(trail.indexOf(file)), file]);
    if (done.has(file)) return;
    done.add(file);
    for (const need of needs.get(file) ?? []) if (counts(need)) visit(need.file, [...trail, file]);
  };
  for (const file of needs.keys()) visit(file, []);
  return circles;
}

/**
 * Circles of files that need each other, be it for a type. The host's modules for browsers are written to the types of
 * `src/host`, which needs the platform and so brings them: there, only what is loaded makes a circle.
 */
export function importCircles(files: ReadonlyMap<string, string>): string[] {
  const needs = needsIn(files);
  const circles = [
    ...circlesIn(needs, ({ file }) => file !== PLATFORM),
    ...circlesIn(needs, ({ isType }) => !isType).filter((circle) => circle.includes(PLATFORM)),
  ];
  return circles.map((circle) => circle.join('\n    -> '));
}

export const checkImports = (): string[] =>
  importCircles(codeFiles('src', 'web', 'gateway', 'miniapps', 'native', 'tools', 'tests', 'bench'));
