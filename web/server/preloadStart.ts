import type { Plugin, Rolldown } from 'vite';

/** What every start runs, and the screens that it may lead to. */
const startFiles = /[\\/](web[\\/]application\.ts|(Launch|Login|Home)View\.tsx)$/;

/** Lets the page ask for these files at once: each would otherwise wait until the one before it has run. */
export function preloadStart(): Plugin {
  return {
    name: 'selvo-preload-start',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file): file is Rolldown.OutputChunk => file.type === 'chunk');
        const first = chunks.filter(({ facadeModuleId }) => facadeModuleId && startFiles.test(facadeModuleId));
        const files = new Set(first.flatMap(({ fileName, imports }) => [...imports, fileName]));
        const unnamed = [...files].filter((file) => !html.includes(file));
        return unnamed.map((file) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `/${file}` },
          injectTo: 'head' as const,
        }));
      },
    },
  };
}
