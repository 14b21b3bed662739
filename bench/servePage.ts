import { fileURLToPath } from 'node:url';
import { build, type InlineConfig, preview, type Rolldown } from 'vite';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export interface ServedPage {
  url: string;
  built: Rolldown.RolldownOutput;
  close: () => Promise<void>;
}

/** Builds a page as it would ship and serves it with the gateway behind it: `web` or one of the pages in this folder. */
export async function servePage(name: 'web' | 'bare' | 'list' | 'gateway' | 'field'): Promise<ServedPage> {
  // Beside a running Selvo, whose data it leaves alone.
  process.env.SELVO_DATA ??= '';
  const config: InlineConfig = {
    configFile: at('../vite.config.ts'),
    logLevel: 'error',
    root: at(name === 'web' ? '../web' : `./${name}`),
    build: { outDir: at(`../dist/bench/${name}`) },
  };
  const built = (await build(config)) as Rolldown.RolldownOutput;
  const server = await preview({ ...config, preview: { port: 0 } });
  return { url: server.resolvedUrls?.local[0] ?? '', built, close: () => server.close() };
}
