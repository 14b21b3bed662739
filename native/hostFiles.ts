import { execFile } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import {
  getAndroidResourceFolderName,
  getAndroidResourceIdentifier,
  getBasePath,
} from '@react-native/assets-registry/path-support';
import type { AssetData } from 'metro';
import type { HostSystem } from './metro.ts';

const compilers: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

function compiler(): string {
  const own = compilers[process.platform];
  // The one that the framework was made with, whose byte code its engine reads.
  const framework = createRequire(import.meta.url).resolve('react-native/package.json');
  const folder = dirname(createRequire(framework).resolve('hermes-compiler/package.json'));
  const file = own && resolve(folder, 'hermesc', own);
  if (!file || !existsSync(file))
    throw new Error(`There is no byte code compiler for ${process.platform} in ${folder}.`);
  return file;
}

/** Turns a script into the byte code that the host's engine loads without parsing. It holds the script's name as given here. */
export async function compileScript(script: string, output: string): Promise<void> {
  const cwd = dirname(script);
  await promisify(execFile)(compiler(), ['-O', '-w', '-emit-binary', '-out', output, basename(script)], { cwd });
}

function assetPath(asset: AssetData, scale: number, system: HostSystem): string {
  if (system === 'android') {
    return join(getAndroidResourceFolderName(asset, scale), `${getAndroidResourceIdentifier(asset)}.${asset.type}`);
  }
  const size = scale === 1 ? '' : `@${scale}x`;
  return join(getBasePath(asset).replaceAll('../', '_'), `${asset.name}${size}.${asset.type}`);
}

/** Puts pictures where the framework looks for them: beside the script, named as each system wants it. */
export function copyAssets(assets: readonly AssetData[], folder: string, system: HostSystem): void {
  for (const asset of assets) {
    asset.files.forEach((file, i) => {
      const target = join(folder, assetPath(asset, asset.scales[i] ?? 1, system));
      mkdirSync(dirname(target), { recursive: true });
      copyFileSync(file, target);
    });
  }
}
