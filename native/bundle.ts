/*
 * Builds the two scripts of the host for Android and iOS, compiles them to byte code and proves
 * that they start together. Each system goes through `bundle` on its own, both at the same time,
 * with the kit built before the application because the second build takes the kit's modules. A
 * failure at any step ends the run with an error.
 */
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { chartPageModule } from '../web/server/chartPage.ts';
import { compileScript, copyAssets } from './hostFiles.ts';
import { buildScript, chartPageFile, type HostScript, type HostSystem } from './metro.ts';
import { startTogether } from './playedHost.ts';

const output = resolve(import.meta.dirname, '../dist/host');

async function write(script: HostScript, name: string, system: HostSystem): Promise<void> {
  const file = join(output, system, name);
  writeFileSync(`${file}.js`, script.code);
  copyAssets(script.assets, join(output, system), system);
  // Compiles the file written above, so it has to come after it.
  await compileScript(`${file}.js`, `${file}.hbc`);
}

async function bundle(system: HostSystem): Promise<{ kit: HostScript; selvo: HostScript }> {
  const kit = await buildScript('native/kit.ts', system);
  const selvo = await buildScript('native/selvo.ts', system, kit.modules);
  // Both writes need this folder to be there.
  mkdirSync(join(output, system), { recursive: true });
  await Promise.all([write(kit, 'kit', system), write(selvo, 'selvo', system)]);
  await startTogether(system, { kit: kit.code, selvo: selvo.code });
  return { kit, selvo };
}

/**
 * 2048000 bytes become "2,000 kB", padded on the left to ten characters so that the names behind
 * line up.
 */
const kilobytes = (bytes: number) => `${Math.round(bytes / 1024).toLocaleString('en')} kB`.padStart(10);

/** What takes the most room in a script: packages, and the folders of the application. */
function printSizes(name: string, { modules }: HostScript): void {
  const groups = new Map<string, number>();
  for (const [path, size] of modules) {
    const group = /^(?:.*node_modules\/(?:@[^/]+\/)?[^/]+|src\/[^/]+)/.exec(path)?.[0] ?? path;
    groups.set(group, (groups.get(group) ?? 0) + size);
  }
  console.log(`\n${name}: ${modules.size} modules`);
  const largest = [...groups].sort(([, a], [, b]) => b - a).slice(0, 25);
  for (const [group, size] of largest) console.log(`${kilobytes(size)}  ${group}`);
}

async function main(): Promise<void> {
  const { values } = parseArgs({ options: { sizes: { type: 'boolean', default: false } } });
  console.log('Making the scripts for both systems takes about a minute …');
  // Clears what an earlier run left, which the listing below would count too.
  rmSync(output, { recursive: true, force: true });
  mkdirSync(output, { recursive: true });
  writeFileSync(chartPageFile, await chartPageModule());
  // Only the Android result is kept, so `--sizes` prints the modules of that system.
  const [android] = await Promise.all([bundle('android'), bundle('ios')]);
  for (const path of readdirSync(output, { recursive: true, encoding: 'utf8' }).sort()) {
    if (/\.(js|hbc)$/.test(path)) console.log(`${kilobytes(statSync(join(output, path)).size)}  dist/host/${path}`);
  }
  // Reached only if `startTogether` succeeded for both.
  console.log('On both systems the application started after the kit and drew its first screen.');
  if (values.sizes) for (const [name, script] of Object.entries(android)) printSizes(name, script);
}

// The exit code tells a calling script that the run failed.
main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
