import { dirname } from 'node:path';
import { sourceFiles } from './sourceFiles.ts';

/** Files that take part only once a list imports them, or another file beside the list. */
const lists = [
  { file: /^src\/features\/(\w+)\/feature\.ts$/, from: '#/features/*/feature', list: 'src/app/laterFeatures.ts' },
  { file: /^gateway\/functions\/(\w+)\.ts$/, from: './*', list: 'gateway/functions/index.ts' },
];

/** Features and gateway functions that nothing would ever find. */
export function forgottenFiles(files: ReadonlyMap<string, string>): string[] {
  return lists.flatMap(({ file, from, list }) => {
    const texts = [...files].flatMap(([path, text]) => (dirname(path) === dirname(list) ? [text] : []));
    const isFound = (path: string) => {
      const name = file.exec(path)?.[1];
      return !name || path === list || texts.some((text) => text.includes(`'${from.replace('*', name)}'`));
    };
    return [...files.keys()]
      .filter((path) => !isFound(path))
      .map((path) => `${path}: nothing uses it; add it to ${list}`);
  });
}

export const checkLists = (): string[] => forgottenFiles(sourceFiles('src', 'gateway'));
