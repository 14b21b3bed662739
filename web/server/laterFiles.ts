import type { Plugin } from 'vite';
import { reachedFrom, startChunks } from './startFiles.ts';

/** Lists the scripts that may be needed after the start, for `web/laterFiles.ts`. */
export function laterFiles(): Plugin {
  return {
    name: 'selvo-later-files',
    generateBundle(_, bundle) {
      const start = startChunks(bundle);
      const later = reachedFrom(start, bundle, ({ imports, dynamicImports }) => [...imports, ...dynamicImports]);
      const names = later.filter((chunk) => !start.includes(chunk)).map(({ fileName }) => fileName);
      this.emitFile({ type: 'asset', fileName: 'laterFiles.json', source: JSON.stringify(names) });
    },
  };
}
