import { strToU8, zipSync } from 'fflate';
import { buildMiniApp, versionOf } from '../../miniapps/build';
import { type MiniAppEntry, miniApps } from '../../miniapps/register';

export interface OfferedApp {
  uid: string;
  version: string;
  resourceUrl: string;
  /** 1: the newest, not one that was gone back to. */
  resourceStatus: number;
  /** 0: a package, 1: a page at its address. */
  applicationType: number;
}

/** A package is named after its version, so it is the same whenever it is asked for. */
const offer = ({ uuid: uid, folder, address = '' }: MiniAppEntry): OfferedApp => {
  const version = folder ? versionOf(folder) : '1';
  const resourceUrl = folder ? `/gateway/miniapps/${folder}/${version}.zip` : address;
  return { uid, version, resourceUrl, resourceStatus: 1, applicationType: folder ? 0 : 1 };
};

/** What the platform offers this company's staff now. */
export const offeredApps = (): OfferedApp[] => miniApps.map(offer);

export function findApp(uid: string): OfferedApp | undefined {
  const app = miniApps.find(({ uuid }) => uuid === uid);
  return app && offer(app);
}

const built = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();

async function makePackage(folder: string): Promise<Uint8Array<ArrayBuffer>> {
  return zipSync({ 'dist/index.html': strToU8(await buildMiniApp(folder)) }) as Uint8Array<ArrayBuffer>;
}

/** Answers `/gateway/miniapps/<folder>/<version>.zip`, made when it is first asked for. */
export async function servePackage(folder: string, file = ''): Promise<Response> {
  const isOffered = miniApps.some((app) => app.folder === folder) && file === `${versionOf(folder)}.zip`;
  if (!isOffered) return new Response('', { status: 404 });
  const name = `${folder}/${file}`;
  if (!built.has(name)) built.set(name, makePackage(folder));
  try {
    const bytes = await (built.get(name) as Promise<Uint8Array<ArrayBuffer>>);
    return new Response(bytes, { headers: { 'content-type': 'application/zip', 'content-length': `${bytes.length}` } });
  } catch (error) {
    built.delete(name);
    console.error(`gateway: ${name}`, error);
    return new Response('', { status: 500 });
  }
}
