import { importsOf, withoutEnd } from './checkFloors.ts';
import { sourceFiles } from './sourceFiles.ts';

/** Files that take part only once a list imports them, or another file that takes part. */
const lists = [
  { files: /^src\/features\/\w+\/feature\.ts$/, list: 'src/app/laterFeatures.ts' },
  { files: /^gateway\/(?!core\/)\w+\/\w+\.ts$/, list: 'gateway/core/functions.ts' },
];

/** Features and gateway functions that nothing would ever find. */
export function forgottenFiles(files: ReadonlyMap<string, string>): string[] {
  const used = new Set(importsOf(files).map(({ target }) => target));
  return [...files.keys()].flatMap((path) => {
    const list = !used.has(withoutEnd(path)) && lists.find(({ files }) => files.test(path))?.list;
    return list ? `${path}: nothing uses it; add it to ${list}` : [];
  });
}

/** Names that only one place may have: a second one would take the place of the first, without a word. */
const unique = [
  { files: /^gateway\/\w+\/\w+\.ts$/, name: /^ {2}(?:async )?'(\w+(?:\.\w+)+)'[:(]/gm, what: 'gateway function' },
  { files: /^gateway\/permissions\/data\/menus\.ts$/, name: /\b(?:page|app)\(\s*'(\w+)'/g, what: 'menu' },
];

/** Gateway functions with one id, and menus with one code. */
export function doubleNames(files: ReadonlyMap<string, string>): string[] {
  return unique.flatMap(({ files: where, name: pattern, what }) => {
    const places = new Map<string, string[]>();
    for (const [path, text] of files) {
      if (!where.test(path)) continue;
      for (const { 1: name = '', index } of text.matchAll(pattern)) {
        const place = `${path}:${text.slice(0, index).split('\n').length}`;
        places.set(name, [...(places.get(name) ?? []), place]);
      }
    }
    return [...places]
      .filter(([, all]) => all.length > 1)
      .map(([name, all]) => `${all.join(' and ')}: each has a ${what} "${name}", and only the last one would count`);
  });
}

export function checkLists(): string[] {
  const files = sourceFiles('src', 'gateway');
  return [...forgottenFiles(files), ...doubleNames(files)];
}
