import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { platform } from '../bridge/platform';
import { KivMiniAppConsole } from '../sdk/console';
import { OSTRA_URL_LANG_KEY, OSTRA_URL_PARAM_KEY, OSTRA_URL_PARAM_VALUE } from '../sdk/constants';
import { Global } from '../sdk/Global';
import { addQuery, getQueryString } from '../sdk/query';
import type { VersionRecord } from './database';
import './files';
import { getOstraCurDistPath, getOstraCurEnterPath } from './paths';

type Params = Readonly<Record<string, unknown>>;
type Installed = Pick<VersionRecord, 'uid' | 'version'>;

const getLang = (): string => Global.getInternationalData?.().langCode || 'zh_CN';
const ostraParams = () => ({ [OSTRA_URL_PARAM_KEY]: OSTRA_URL_PARAM_VALUE, [OSTRA_URL_LANG_KEY]: getLang() });

const withSlash = (path: string) => (path.startsWith('/') ? path : `/${path}`);

/** The address of an installed mini-app. Its page's own router reads path and parameters. */
export function getLocalUri(
  { uid, version }: Installed,
  uriParams?: Params,
  uriParamsEncodeDisable = false,
  path = '',
): string {
  const query = getQueryString({ ...uriParams, ...ostraParams() }, uriParamsEncodeDisable);
  return `file://${getOstraCurEnterPath(uid, version)}#${withSlash(path)}?${query}`;
}

/** The folder that the web view may read for it. */
export const getReadAccessURL = ({ uid, version }: Installed): string | null =>
  platform === 'ios' || platform === 'macos' ? getOstraCurDistPath(uid, version) : null;

/** Whether the page that opens is there. */
export const isExistFile = async ({ uid, version }: Installed): Promise<boolean> =>
  (await KivMaNativeApi.fileExistsAtPath(getOstraCurEnterPath(uid, version))).exists;

export interface WebAppAddress {
  url: string;
  /** The web app's own record; without one, `url` is any page. */
  versionInfo?: VersionRecord;
  uriParams?: Params;
  routerPath?: string;
  /** Opens it with the login. */
  enableVexaLoginJumpToken?: boolean;
  uriParamsEncodeDisable?: boolean;
}

function appAddress({ url, uriParams, routerPath, uriParamsEncodeDisable }: WebAppAddress): string {
  const page = routerPath ? url.replace(/\/$/, '') + withSlash(routerPath) : url;
  const asked = uriParams ? addQuery(page, getQueryString(uriParams, uriParamsEncodeDisable)) : page;
  return addQuery(asked, getQueryString(ostraParams()));
}

/** What the address already says stays as it is written, unless a new parameter has its name. */
function pageAddress({ url, uriParams, uriParamsEncodeDisable }: WebAppAddress): string {
  const [, base = '', query = '', hash = ''] = /^([^?]*)\??([^#]*)(.*)$/s.exec(url) ?? [];
  const pairs = new Map<string, string>();
  for (const pair of query.split('&').filter(Boolean)) pairs.set(pair.replace(/=.*$/s, ''), pair);
  for (const [name, value] of Object.entries({ ...uriParams, ...ostraParams() }))
    pairs.set(name, getQueryString({ [name]: value }, uriParamsEncodeDisable));
  return `${base}?${[...pairs.values()].join('&')}${hash}`;
}

/** The address of a web app or page, told that it runs inside the application. */
export async function getLoadWebAppData(page: WebAppAddress): Promise<{ targetUrl?: string }> {
  const { url, versionInfo, enableVexaLoginJumpToken } = page;
  KivMiniAppConsole.log('要访问的网页应用', { url, versionInfo });
  if (!url) {
    KivMiniAppConsole.warn('uri为空');
    return { targetUrl: url };
  }
  const address = versionInfo ? appAddress(page) : pageAddress(page);
  return enableVexaLoginJumpToken ? throughLogin(address) : { targetUrl: address };
}

/** Leads through the login's own page, which signs the user in on the way. */
async function throughLogin(to: string): Promise<{ targetUrl?: string }> {
  if (!Global.reqVexaLoginJumpToken) {
    KivMiniAppConsole.error('KivMiniAppApi.initSdk初始化时未传递reqVexaLoginJumpToken');
    return {};
  }
  const jump = await Global.reqVexaLoginJumpToken({ action: 'to', to });
  KivMiniAppConsole.log('打通登录态结果 reqVexaLoginJumpToken', jump?.url);
  return { targetUrl: jump ? `${jump.url}?wjmpkey=${jump.token}&to=${encodeURIComponent(to)}` : to };
}
