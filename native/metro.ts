import { createHash } from 'node:crypto';
import { dirname, relative, resolve, sep } from 'node:path';
import { getDefaultConfig, mergeConfig } from '@react-native/metro-config';
import { type AssetData, type Module, runBuild } from 'metro';

export type HostSystem = 'android' | 'ios';

export interface HostScript {
  code: string;
  assets: readonly AssetData[];
  /** Size of each module that the script holds, by path from the top of the project. */
  modules: ReadonlyMap<string, number>;
}

const root = resolve(import.meta.dirname, '..');
const deployment = resolve(root, process.env.SELVO_DEPLOYMENT ?? 'deployment.json');

/** Written before the scripts are built. */
export const chartPageFile = resolve(root, 'dist/chartPage.js');
const named: Partial<Record<string, string>> = { '#deployment': deployment, '#chartPage': chartPageFile };

const pathOf = (file: string) => relative(root, file).split(sep).join('/');

/** A module has one number in every bundle and on every machine: both scripts share one module registry. */
function moduleIds(): (file: string) => number {
  const files = new Map<number, string>();
  return (file) => {
    const id = Number.parseInt(createHash('sha256').update(pathOf(file)).digest('hex').slice(0, 12), 16);
    const other = files.get(id) ?? file;
    if (other !== file) throw new Error(`${file} and ${other} have the same module number. Rename one of them.`);
    files.set(id, file);
    return id;
  };
}

/** Builds one script for a host. `present` are the modules that an earlier script has brought already. */
export async function buildScript(
  entry: string,
  system: HostSystem,
  present: ReadonlyMap<string, number> = new Map(),
): Promise<HostScript> {
  const modules = new Map<string, number>();
  const config = mergeConfig(getDefaultConfig(root), {
    reporter: { update() {} },
    watchFolders: [root, dirname(deployment)],
    resolver: {
      resolveRequest: (context, name, platform) => {
        const own = named[name] ?? name.replace(/^#\//, `${root}/src/`);
        return context.resolveRequest(context, own, platform);
      },
    },
    serializer: {
      createModuleIdFactory: moduleIds,
      processModuleFilter: (module: Module) => {
        const path = pathOf(module.path);
        if (present.has(path)) return false;
        modules.set(
          path,
          module.output.reduce((size, { data }) => size + (data as { code: string }).code.length, 0),
        );
        return true;
      },
    },
  });
  const { code, assets = [] } = await runBuild(config, {
    entry,
    platform: system,
    dev: false,
    // Byte code has no use for short names, and readable scripts give readable errors.
    minify: false,
    assets: true,
    unstable_transformProfile: 'hermes-stable',
  });
  return { code, assets, modules };
}
