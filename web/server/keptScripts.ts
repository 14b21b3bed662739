import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const importer = fileURLToPath(new URL('../keptScripts.ts', import.meta.url));

/** Puts `web/keptScripts.ts` in place of what the build wraps around each `import()`, and lets browsers keep the files. */
export function keptScripts(): Plugin {
  let isInPlace = false;
  return {
    name: 'selvo-kept-scripts',
    enforce: 'pre',
    config: () => ({
      build: {
        // A script that needs no other one would go without its own name.
        modulePreload: {
          resolveDependencies: (file, needed, { hostType }) => (hostType === 'js' && !needed.length ? [file] : needed),
        },
      },
    }),
    load(id) {
      if (id !== '\0vite/preload-helper.js') return null;
      isInPlace = true;
      return `
        import { importKept } from ${JSON.stringify(importer)};
        export { importKept as __vitePreload };
        export const __vitePreloadThunk = async (run, names) => (await importKept(run, names))?.();
      `;
    },
    generateBundle() {
      if (!isInPlace) this.error('Nothing was wrapped around import(): has its module another name in this version?');
    },
    configurePreviewServer({ config, middlewares }) {
      const folder = resolve(config.root, config.build.outDir);
      middlewares.use(({ url = '' }, res, next) => {
        // Any other server of the built page has to say the same. Their names change with what is in them; what isn't
        // there is answered with the page.
        if (/^\/assets\/[\w.-]+$/.test(url) && existsSync(folder + url)) {
          res.setHeader('cache-control', 'public, max-age=31536000, immutable');
          // A browser names its origin when it runs a script, and not when it fetches one.
          res.removeHeader('vary');
        }
        next();
      });
    },
  };
}
