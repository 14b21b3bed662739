import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Connect, Plugin } from 'vite';

const ADDRESS = '/selvo/typeface.css';
const facesFile = createRequire(import.meta.url).resolve('@fontsource-variable/noto-sans-sc/wght.css');

const folder = join(dirname(facesFile), 'files');

/** The faces under the name that `fonts.ts` gives them, each file at its address. */
const faces = (addressOf: (file: string) => string) =>
  readFileSync(facesFile, 'utf8')
    .replace(/'Noto Sans SC Variable'/g, "'Segoe UI'")
    .replace(/\.\/files\/([\w.-]+)/g, (_, file: string) => addressOf(file));

/** Pages in frames have no origin, and browsers give them a typeface only when it is for everybody. */
const forFrames: Connect.NextHandleFunction = (req, res, next) => {
  if (/\.woff2(\?|$)/.test(req.url ?? '')) res.setHeader('Access-Control-Allow-Origin', '*');
  next();
};

/** The application's typeface for the pages that stand beside it: agreements, the account check. */
export function typeface(): Plugin {
  return {
    name: 'selvo-typeface',
    // For each size of text, Chromium asks the system for "sans-serif" once per file of the typeface that isn't loaded.
    transform: {
      filter: { id: /react-native-web.*createReactDOMStyle/ },
      handler: (code) => code.replace('Arial,sans-serif', 'Arial,system-ui'),
    },
    configureServer({ middlewares }) {
      middlewares.use(forFrames);
      middlewares.use(ADDRESS, (_, res) => {
        res.setHeader('Content-Type', 'text/css');
        res.end(faces((file) => `/@fs/${join(folder, file).replace(/^\//, '')}`));
      });
    },
    configurePreviewServer({ middlewares }) {
      middlewares.use(forFrames);
    },
    generateBundle(_, bundle) {
      const built = new Map<string, string>();
      for (const file of Object.values(bundle)) {
        if (file.type === 'asset') for (const name of file.names) built.set(name, file.fileName);
      }
      // The build puts small files into the scripts that name them.
      const inline = (file: string) => `data:font/woff2;base64,${readFileSync(join(folder, file), 'base64')}`;
      const source = faces((file) => (built.has(file) ? `/${built.get(file)}` : inline(file)));
      this.emitFile({ type: 'asset', fileName: ADDRESS.slice(1), source });
    },
  };
}
