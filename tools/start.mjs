// Plain JavaScript, so that an old Node still gets as far as its message.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));
const wanted = engines.node.replace('>=', '');
const isOlder = (version, than) => {
  const [a, b] = [version, than].map((text) => text.split('.').map(Number));
  const at = a.findIndex((part, i) => part !== b[i]);
  return at >= 0 && a[at] < b[at];
};
if (isOlder(process.versions.node, wanted)) {
  console.error(`Selvo needs Node ${wanted} or newer; this is ${process.versions.node}.`);
  process.exit(1);
}

try {
  createRequire(import.meta.url).resolve('vite');
} catch {
  console.error('The packages are missing. Run "npm ci" first.');
  process.exit(1);
}

const serve = new URL('./serve.ts', import.meta.url);
const { status } = spawnSync(process.execPath, ['--import', 'tsx', serve.pathname, ...process.argv.slice(2)], {
  stdio: 'inherit',
});
process.exit(status ?? 1);
