import { parseRecord } from '#/shell/utils/records';
import { answerQuestion } from '../assistant/answerQuestion';
import { servePackage } from '../miniapp/miniAppPackages';
import { servePage } from '../pages/index';
import { serveBackdrop } from '../settings/storeContentFiles';
import { type Cookies, callCookies, checkCall, signedIn } from './access';
import { type Faults, withFaults } from './faults';
import { serveFile } from './files';
import { functions } from './functions';
import { hostServices } from './host';
import { openKey } from './keys';
import { openStore, saveStore } from './store';
import { tabOf } from './tabs';
import type { Answer, Call } from './types';
import { isUpload, upload } from './uploads';
import { worded } from './words/worded';

interface GatewayOptions {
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
    const [, area, kind = '', name = '', file] = pathname.split('/');
    if (isForeign(request)) return new Response('', { status: 403 });
    if (kind === 'files') return withFaults(faultsIn(request), files, () => serveFile(request, name));
    if (area === 'host') return hostService(request, kind);
    if (kind === 'pages') return servePage(request, pathname.slice('/gateway/pages/'.length));
    if (kind === 'backdrops') return serveBackdrop(name);
    if (kind === 'miniapps') return servePackage(name, file);
    if (kind === 'address') return ownAddress(request);
    if (kind === 'mirek' && name === 'answer') return answerQuestion(request);
    // Builds without a host for uploads send them here, by the same names.
    const service = pathname.slice((kind === 'upload' ? '/gateway/upload' : '/gateway').length);
    if (kind === 'upload' || isUpload(service)) return upload(request, service);
    // Another name of the same gateway, for builds that choose between two.
    if (kind && kind !== 'second')
      return Response.json({ success: false, message: `No address "${pathname}".` }, { status: 404 });
    return callFunction(request);
  };
}

/** The place for files fails like a function, under the name "upload": the host hands the page's wishes on. */
const files = { functionId: 'upload', riskPassed: false };
function faultsIn({ url }: Request): Faults {
  const query = new URL(url).searchParams;
  return { slow: query.get('slow') ?? undefined, fail: query.get('fail') ?? undefined };
}

/** Tells who asks their public address, which is nobody's here. */
const ownAddress = ({ url }: Request): Response =>
  url.endsWith('?format=json') ? Response.json({ ip: '127.0.0.1' }) : new Response('127.0.0.1');

/** Posted by the page of another site, which may neither sign anyone in nor get a key to sign with. */
function isForeign({ method, headers }: Request): boolean {
  if (method === 'GET' || method === 'HEAD') return false;
  // Browsers tell it only to servers that they trust; a proxy between may have changed the server's name.
  const site = headers.get('sec-fetch-site');
  if (site) return site !== 'same-origin';
  const origin = headers.get('origin');
  return Boolean(origin) && origin?.replace(/^\w+:\/\//, '') !== headers.get('host');
}

async function hostService(request: Request, name: string): Promise<Response> {
  const service = request.method === 'POST' && Object.hasOwn(hostServices, name) && hostServices[name];
  if (!service) return new Response('', { status: 404 });
  const params = parseRecord(await request.text());
  if (!params) return new Response('', { status: 400 });
  const answer = service(params, tabOf(request));
  saveStore();
  if (answer instanceof Response) return answer;
  // Only what somebody reads names a language.
  return Response.json(worded(answer, { functionId: name, tenant: '', language: '', ...params }));
}

async function callFunction(request: Request): Promise<Response> {
  const { form, params } = await readCall(request);
  if (!params) return Response.json({ success: false, code: '400', message: 'Unreadable parameters' }, { status: 400 });
  const { functionId = '' } = form;
  const cookies = callCookies(request);
  return withFaults(form, { functionId, riskPassed: request.headers.has('x-rp-ext') }, async () => {
    const handler = Object.hasOwn(functions, functionId) ? functions[functionId] : undefined;
    const refusal = checkCall(form, cookies, handler?.open);
    if (refusal) return answerWith(worded(refusal, callOf(form, cookies)));
    if (!handler) return answerWith({ success: false, code: '404', message: `本地网关没有函数 "${functionId}"` });
    const call = callOf(form, cookies);
    try {
      const answer = await handler(params, call);
      saveStore();
      return answer instanceof Response ? answer : answerWith(answer);
    } catch (error) {
      console.error(`gateway: ${functionId}`, error);
      return answerWith({ success: false, code: '500', echo: true });
    }
  });
}

/** For whom and in which language each device has asked last: calls about mini-apps and versions don't tell. */
const lastAsked = new Map<string, Pick<Call, 'tenant' | 'language'>>();

function callOf(form: Record<string, string>, cookies: Cookies): Call {
  const { functionId = '', uuid = '', scval: tenant = '', xAPIClientLanguage: language = '', update } = form;
  if (language) lastAsked.set(uuid, { tenant, language });
  const asked = lastAsked.get(uuid) ?? { tenant, language };
  return { ...asked, functionId, pin: signedIn(cookies), device: uuid, update };
}

const answerWith = (answer: Answer) => Response.json({ success: true, code: '200', ...answer });

/** The signed form and the parameters, which a JSON call sends by themselves. */
async function readCall(request: Request): Promise<{ form: Record<string, string>; params?: object }> {
  const query = new URL(request.url).search;
  const text = await request.text();
  const isJson = request.headers.get('content-type')?.startsWith('application/json') && request.method === 'POST';
  const form = Object.fromEntries(new URLSearchParams(isJson || request.method === 'GET' ? query : text));
  return { form, params: parseRecord((isJson ? text : form.body) || '{}') };
}
