import type { IncomingMessage, ServerResponse } from 'node:http';
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import type * as GatewayModule from '../../gateway/core/gateway.ts';
import type * as NodeModule from '../../gateway/core/node.ts';
import { takeDataFolder } from './dataFolder.ts';

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const gatewayFile = at('../../gateway/core/gateway.ts');
const nodeFile = at('../../gateway/core/node.ts');
/** Where the gateway keeps its data; named empty, it keeps them in memory. */
const named = process.env.SELVO_DATA ?? at('../../.data');
const folder = named ? resolve(named) : undefined;

/** Those that a development server keeps to itself anyway, and ours. */
const secretFiles = [
  ...['.env', '.env.*', '*.{crt,pem,key,p12,pfx,cer,der}', '.npmrc', '.yarnrc.yml', '**/.git/**', '**/.data/**'],
  ...(folder ? [`${folder.replaceAll('\\', '/')}/**`] : []),
];

/** A foreign page could lay the application under its own, and lead staff to press what they don't see. */
const headers = { 'content-security-policy': "frame-ancestors 'self'" };

type Load = <M>(file: string) => Promise<M>;

/** Puts the local gateway behind the page, while developing and while serving the built page. */
export function localServices(): Plugin {
  return {
    name: 'selvo-local-services',
    // The development server shows files of the whole project, but not the gateway's key and data.
    config: () => ({ server: { headers, fs: { deny: secretFiles } }, preview: { headers } }),
    async configureServer(server) {
      // Tests and builds make a server too, which nobody can call.
      if (folder && server.httpServer) await takeDataFolder(folder);
      // Asked for each time: what was changed since answers at once.
      const load: Load = (file) => server.ssrLoadModule(file) as Promise<never>;
      server.middlewares.use(services(load).handle);
    },
    async configurePreviewServer(server) {
      if (folder) await takeDataFolder(folder);
      const { alias } = server.config.resolve;
      const loaded = new Map<string, Promise<unknown>>();
      const load: Load = (file) => {
        if (!loaded.has(file)) {
          loaded.set(
            file,
            runnerImport(file, { resolve: { alias } }).then(({ module }) => module),
          );
        }
        return loaded.get(file) as Promise<never>;
      };
      const { open, handle } = services(load);
      // The first page would wait for it, and a busy machine takes longer than a sign-in has patience.
      await open();
      server.middlewares.use(handle);
    },
  };
}

function services(load: Load): { open: () => Promise<unknown>; handle: Connect.NextHandleFunction } {
  let fresh = process.env.SELVO_FRESH === '1';
  let create: typeof GatewayModule.createGateway | undefined;
  let gateway: GatewayModule.Gateway;

  const open = async () => {
    const [{ createGateway }, { answerNode }] = await Promise.all([
      load<typeof GatewayModule>(gatewayFile),
      load<typeof NodeModule>(nodeFile),
    ]);
    if (create !== createGateway) {
      gateway = createGateway({ folder, fresh });
      create = createGateway;
      fresh = false;
    }
    return answerNode;
  };
  const answer = async (req: IncomingMessage, res: ServerResponse) => (await open())(gateway, req, res);

  const handle: Connect.NextHandleFunction = (req, res, next) => {
    // While developing, the host's own scripts lie under the same name.
    if (/^\/(gateway\/|host\/(\w+$|files\/))/.test(req.url ?? '')) answer(req, res).catch(next);
    else next();
  };
  return { open, handle };
}
