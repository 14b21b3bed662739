import { fileURLToPath } from 'node:url';
import { build, type InlineConfig, preview, type Rolldown } from 'vite';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));

export interface ServedPage {
  url: string;
  built: Rolldown.RolldownOutput;
  close: () => Promise<void>;
}

/** The plain page takes its libraries as they come; the application draws without this one. */
const drawings = [
  { find: /^react-native-svg$/, replacement: at('../node_modules/react-native-svg/lib/module/index.js') },
  { find: '../fabric/NativeSvgSoundModule', replacement: at('./bare/noTouchSound.ts') },
];

/** Builds a page as it would ship and serves it with the gateway behind it: `web` or one of the pages in this folder. */
export async function servePage(name: 'web' | 'bare' | 'list' | 'gateway' | 'field'): Promise<ServedPage> {
  // Beside a running Selvo, whose data it leaves alone.
  process.env.SELVO_DATA ??= '';
  const config: InlineConfig = {
    configFile: at('../vite.config.ts'),
    logLevel: 'error',
    root: at(name === 'web' ? '../web' : `./${name}`),
    resolve: { alias: name === 'bare' ? drawings : [] },
    build: { outDir: at(`../dist/bench/${name}`) },
  };
  const built = (await build(config)) as Rolldown.RolldownOutput;
  const server = await preview({ ...config, preview: { port: 0 } });
  return { url: server.resolvedUrls?.local[0] ?? '', built, close: () => server.close() };
}
