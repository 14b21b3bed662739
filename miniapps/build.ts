import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type * as Vite from 'vite';

const HERE = import.meta.dirname;

function filesIn(folder: string): string[] {
  const files = readdirSync(join(HERE, folder), { recursive: true, withFileTypes: true }).filter((one) => one.isFile());
  return files.map(({ parentPath, name }) => join(parentPath, name)).sort();
}

/** The version of a mini-app: another one as soon as anything in its source, or in what all share, is changed. */
export function versionOf(folder: string): string {
  const hash = createHash('sha256');
  for (const file of [join(HERE, 'build.ts'), ...filesIn('kit'), ...filesIn(folder)]) hash.update(readFileSync(file));
  return hash.digest('hex').slice(0, 12);
}

const inScript = (code: string) => code.replaceAll('</script', '<\\/script').replaceAll('<!--', '<\\!--');

/** Makes one page, which needs nothing beside itself, of `<folder>/main.ts` and all that it imports. */
export async function buildMiniApp(folder: string): Promise<string> {
  // The gateway, which builds mini-apps too, can import nothing later than its start.
  const { build } = createRequire(import.meta.url)('vite') as typeof Vite;
  const built = await build({
    configFile: false,
    root: HERE,
    logLevel: 'error',
    resolve: { alias: [{ find: /^#\//, replacement: `${join(HERE, '../src')}/` }] },
    build: {
      write: false,
      // Pictures stand in the page too.
      assetsInlineLimit: Number.POSITIVE_INFINITY,
      lib: { entry: join(HERE, folder, 'main.ts'), name: 'miniApp', formats: ['iife'], fileName: 'page' },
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
