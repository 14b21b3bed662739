import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import { buildPage } from '../../tools/buildPage.ts';

const NAME = '#chartPage';
const MADE = '\0selvo-chart-page';
const entry = fileURLToPath(new URL('../../src/components/chart/page.web.ts', import.meta.url));

/** The module with the page in which charts are drawn, as one text. */
export const chartPageModule = async (): Promise<string> => `export default ${JSON.stringify(await buildPage(entry))}`;

/** Gives it to the application in a browser. */
export function chartPage(): Plugin {
  let made: Promise<string> | undefined;
  return {
    name: 'selvo-chart-page',
    resolveId: (id) => (id === NAME ? MADE : undefined),
    load(id) {
      if (id !== MADE) return undefined;
      made ??= chartPageModule();
      return made;
    },
  };
}
