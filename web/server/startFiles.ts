import { gzipSync } from 'node:zlib';
import type { Plugin, Rolldown } from 'vite';

/** What every start runs. */
export const startModule = /[\\/]web[\\/]application\.ts$/;

/** In bytes, as they travel. A slow line takes about a second for 190,000. */
const LIMIT = 260_000;

type Files = Rolldown.OutputBundle[string][];

/** These scripts with all that follows from them, to the end. */
export function reachedFrom(
  files: Files,
  bundle: Rolldown.OutputBundle,
  next: (chunk: Rolldown.OutputChunk) => string[],
): Rolldown.OutputChunk[] {
  const found = new Set<Rolldown.OutputChunk>();
  const add = (file: Rolldown.OutputBundle[string] | undefined) => {
    if (file?.type !== 'chunk' || found.has(file)) return;
    found.add(file);
    for (const name of next(file)) add(bundle[name]);
  };
  files.forEach(add);
  return [...found];
}

/** What every start runs, with all that it imports. */
export function startChunks(bundle: Rolldown.OutputBundle): Rolldown.OutputChunk[] {
  const files = Object.values(bundle).filter((file) => {
    const ids = file.type === 'chunk' ? [...file.moduleIds, file.facadeModuleId ?? ''] : [];
    return ids.some((id) => startModule.test(id));
  });
  return reachedFrom(files, bundle, ({ imports }) => imports);
}

/** Where the most code of these files comes from: packages and folders of our own. */
function largestParts(chunks: readonly Rolldown.OutputChunk[]): string {
  const sizes = new Map<string, number>();
  for (const [file, { renderedLength }] of chunks.flatMap(({ modules }) => Object.entries(modules))) {
    const part = /node_modules\/((?:@[^/]+\/)?[^/]+)|(src\/(?:features\/)?[^/]+|web)\//.exec(file);
    const name = part?.[1] ?? part?.[2] ?? 'other';
    sizes.set(name, (sizes.get(name) ?? 0) + renderedLength);
  }
  const largest = [...sizes].sort(([, a], [, b]) => b - a).slice(0, 12);
  return largest.map(([name, size]) => `  ${Math.round(size / 1000)} kB  ${name}`).join('\n');
}

/** Lets the page ask for the start's files at once, and refuses a start that has grown too large. */
export function startFiles(): Plugin {
  return {
    name: 'selvo-start-files',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const unnamed = startChunks(bundle).filter(({ fileName }) => !html.includes(fileName));
        return unnamed.map(({ fileName }) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href: `/${fileName}` },
          injectTo: 'head' as const,
        }));
      },
    },
    writeBundle(_, bundle) {
      const chunks = startChunks(bundle);
      const size = chunks.reduce((sum, { code }) => sum + gzipSync(code).length, 0);
      if (size <= LIMIT) return;
      const [is, may] = [size, LIMIT].map((bytes) => Math.round(bytes / 1000));
      this.error(
        `The start loads ${is} kB of scripts and may load ${may}. Load what the login doesn't need behind it: import(), later() for a model's effects, src/app/laterFeatures.ts.\nBefore packing:\n${largestParts(chunks)}`,
      );
    },
  };
}
