// Plain JavaScript, so that an old Node still gets as far as its message.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'));
// An older Node can't load all packages: some of them `require` what is a module.
if (!process.features.require_module) {
  console.error(`Selvo needs Node ${engines.node}; this is ${process.versions.node}.`);
  process.exit(1);
}

try {
  createRequire(import.meta.url).resolve('vite');
} catch {
  console.error('The packages are missing. Run "npm ci" first.');
  process.exit(1);
}

// Whoever ends npm ends only the shell between it and this process.
if (process.env.npm_lifecycle_event) {
  const parent = process.ppid;
  setInterval(() => process.ppid === parent || process.exit(), 500).unref();
}

const { register } = await import('tsx/esm/api');
register();
await import('./serve.ts');
