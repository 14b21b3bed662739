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

const MENUS = 'gateway/permissions/data/menus.ts';

/** Menus with one code. */
export function doubleMenus(menus: string): string[] {
  const codes = [...menus.matchAll(/\b(?:page|app)\(\s*'(\w+)'/g)].map(([, code = '']) => code);
  const doubles = new Set(codes.filter((code, place) => codes.indexOf(code) !== place));
  return [...doubles].map(
    (code) => `${MENUS}: several menus have the code "${code}", and only the last one would count`,
  );
}

export function checkLists(): string[] {
  const files = sourceFiles('src', 'gateway');
  return [...forgottenFiles(files), ...doubleMenus(files.get(MENUS) ?? '')];
}
