import { createRequire } from 'node:module';
import { join } from 'node:path';
import type * as Vite from 'vite';

const SOURCE = join(import.meta.dirname, '../src');

const inScript = (code: string) => code.replaceAll('</script', '<\\/script').replaceAll('<!--', '<\\!--');

/** Makes one page, which needs nothing beside itself, of a script and all that it imports. */
export async function buildPage(entry: string): Promise<string> {
  // The gateway, which builds mini-apps, can import nothing later than its start.
  const { build } = createRequire(import.meta.url)('vite') as typeof Vite;
  const built = await build({
    configFile: false,
    root: join(entry, '..'),
    logLevel: 'error',
    resolve: { alias: [{ find: /^#\//, replacement: `${SOURCE}/` }] },
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      write: false,
      // Pictures stand in the page too.
      assetsInlineLimit: Number.POSITIVE_INFINITY,
      lib: { entry, name: 'page', formats: ['iife'], fileName: 'page' },
    },
  });
  const { output } = [built].flat()[0] as {
    output: { type: string; fileName: string; code?: string; source?: unknown }[];
  };
  const code = output.map((file) => (file.type === 'chunk' ? file.code : '')).join('');
  const style = output.map((file) => (file.fileName.endsWith('.css') ? file.source : '')).join('');
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${style}</style>
</head>
<body>
<script>${inScript(code)}</script>
</body>
</html>
`;
}
