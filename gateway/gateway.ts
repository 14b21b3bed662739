/*
 * Takes every HTTP request of the local gateway and routes it by its path to a host service, a
 * file, an upload or a function call. A function call is read into form and parameters, checked
 * against the cookies and then handed to its handler, whose answer is wrapped as JSON. The store
 * and key are opened once, before the first request can arrive. Handlers get no store as an
 * argument, and the store is saved after they return.
 */
import { type Cookies, checkCall, readCookies, signedIn } from './access';
import { withFaults } from './faults';
import { serveFile } from './files';
import { functions } from './functions/index';
import { hostServices } from './host';
import { openKey } from './keys';
import { openStore, saveStore } from './store';
import type { Answer, Call } from './types';
import { upload } from './uploads';

export interface GatewayOptions {
  /** Where data, files and keys are kept; without it in memory. */
  folder?: string;
  /** Begin again with the demo data. */
  fresh?: boolean;
}

export type Gateway = (request: Request) => Promise<Response>;

/** A gateway with a furnished store. It answers `/gateway/...` and the host's own `/host/...`. */
export function createGateway({ folder, fresh }: GatewayOptions = {}): Gateway {
  openStore(folder, fresh);
  openKey(folder);
  return async (request) => {
    const { pathname } = new URL(request.url);
    // The path begins with a slash, so the first piece is empty and skipped:
    // `/gateway/files/a.svg` gives area `gateway`, kind `files` and name `a.svg`. A bare
    // `/gateway` leaves kind empty and goes on to the function call.
    const [, area, kind = '', name = ''] = pathname.split('/');
    if (area === 'host') return hostService(request, kind);
    if (kind === 'files') return serveFile(request, name);
    if (kind === 'upload') return upload(request, pathname.slice('/gateway/upload'.length));
    if (kind) return Response.json({ success: false, message: `No address "${pathname}".` }, { status: 404 });
    return callFunction(request);
  };
}

async function hostService(request: Request, name: string): Promise<Response> {
  // The own-property check keeps inherited names such as `toString` from being taken for a
  // service. A request other than POST ends in the same 404 as an unknown name.
  const service = request.method === 'POST' && Object.hasOwn(hostServices, name) && hostServices[name];
  if (!service) return new Response('', { status: 404 });
  const answer = service(await request.json(), readCookies(request));
  saveStore();
  return answer instanceof Response ? answer : Response.json(answer);
}

async function callFunction(request: Request): Promise<Response> {
  const { form, params } = await readCall(request);
  const { functionId = '' } = form;
  const cookies = readCookies(request);
  return withFaults(form, { functionId, riskPassed: request.headers.has('x-rp-ext') }, async () => {
    const handler = Object.hasOwn(functions, functionId) ? functions[functionId] : undefined;
    // The check comes before the missing handler is reported, so a refused caller gets the refusal
    // even for an unknown function.
    const refusal = checkCall(form, cookies, handler?.open);
    if (refusal) return answerWith(refusal);
    if (!handler) return answerWith({ success: false, code: '404', message: `本地网关没有函数 "${functionId}"` });
    const call = callOf(form, cookies);
    try {
      // A handler that throws skips the save and is answered with code 500 in the body, while the
      // HTTP status stays 200.
      const answer = await handler(params, call);
      saveStore();
      return answer instanceof Response ? answer : answerWith(answer);
    } catch (error) {
      console.error(`gateway: ${functionId}`, error);
      return answerWith({ success: false, code: '500', echo: true, message: String(error) });
    }
  });
}

const callOf = (form: Record<string, string>, cookies: Cookies): Call => ({
  functionId: form.functionId ?? '',
  pin: signedIn(cookies),
  tenant: form.scval ?? '',
  language: form.xAPIClientLanguage ?? '',
});

/**
 * The answer is spread last, so its own `success` and `code` replace the defaults.
 */
const answerWith = (answer: Answer) => Response.json({ success: true, code: '200', ...answer });

/** The signed form and the parameters, which a JSON call sends by themselves. */
async function readCall(request: Request): Promise<{ form: Record<string, string>; params: object }> {
  const query = new URL(request.url).search;
  const text = await request.text();
  // Only the start is compared, so a type followed by a charset counts as JSON too.
  const isJson = request.headers.get('content-type')?.startsWith('application/json') && request.method === 'POST';
  // A GET or a JSON call carries the form in its query, others in their body. An empty parameter
  // text becomes `{}`, since parsing nothing would throw.
  const form = Object.fromEntries(new URLSearchParams(isJson || request.method === 'GET' ? query : text));
  return { form, params: JSON.parse((isJson ? text : form.body) || '{}') };
}
