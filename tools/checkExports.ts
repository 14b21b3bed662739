import { targetOf, withoutEnd } from './checkFloors.ts';
import { codeFiles, isTest } from './sourceFiles.ts';

/** By name, or the whole file as it is needed, as models do with their effects. */
const IMPORT =
  /(?:^(?:import|export) (?:type )?([^;']*?) from |\b(later\(\(\) =>\s*)?(?:(?:import|mock)\(|declare module ))'([#.][^']+)'/gm;
const EXPORT = /^export (?:async )?(?:const|let|function\*?|class|interface|type) (\w+)/gm;
/** Ends the comment above what is offered to callers that aren't here. */
const PUBLIC = /@public\s*\*\/\s*$/;
const ALL = '*';

/** Exports that no other file uses. Tests may look into what a file uses itself, but keep nothing alive. */
export function deadExports(files: ReadonlyMap<string, string>): string[] {
  const uses = new Map<string, Array<{ names: string; isTest: boolean }>>();
  for (const [file, text] of files) {
    for (const [, names, later, from = ''] of text.matchAll(IMPORT)) {
      const target = targetOf(file, from);
      const taken = later || names === ALL ? ALL : names && !names.startsWith(ALL) ? names : text;
      uses.set(target, [...(uses.get(target) ?? []), { names: taken, isTest: isTest(file) }]);
    }
  }
  return [...files].flatMap(([file, text]) => {
    if (!/^(src|gateway)\//.test(file) || isTest(file)) return [];
    return [...text.matchAll(EXPORT)].flatMap(({ 0: start, 1: name = '', index }) => {
      const others = text.slice(0, index) + text.slice(index + start.length);
      const isUsedHere = new RegExp(`(?<!\\.)\\b${name}\\b`).test(others);
      const isTaken = (names: string) => names === ALL || new RegExp(`\\b${name}\\b`).test(names);
      const isUsed = uses.get(withoutEnd(file))?.some((use) => (isUsedHere || !use.isTest) && isTaken(use.names));
      if (isUsed || PUBLIC.test(text.slice(0, index))) return [];
      return `${file}: ${name} is ${isUsedHere ? 'used in this file alone: drop the "export"' : 'used nowhere: use it, or delete it'}`;
    });
  });
}

export const checkExports = (): string[] =>
  deadExports(codeFiles('src', 'web', 'gateway', 'miniapps', 'native', 'tools', 'tests', 'bench'));
