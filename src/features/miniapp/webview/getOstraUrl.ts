import { loginSecrets } from '#/components/webView/loggable';
import { isWebAddress } from '#/components/webView/pageAddress';
import { getLoadWebAppData, getLocalUri, getReadAccessURL, isExistFile } from '../packages/addresses';
import { getLocalVersion, type VersionRecord } from '../packages/database';
import { KivMiniAppConsole } from '../sdk/console';
import { AppTypeEnum } from '../sdk/enums';
import { trustedOriginOf } from './trustedOrigin';

export interface OstraUrlOptions {
  uriParams?: Record<string, unknown>;
  /** The values are written without URI encoding. */
  uriParamsEncodeDisable?: boolean;
  /** The route inside the mini-app. */
  routerPath?: string;
  /** Opens web addresses with the login. */
  enableVexaLoginJumpToken?: boolean;
}

interface OstraUrl {
  uri: string | null;
  /** The folder that a page from local files may read, where the system asks for one. */
  readAccessURL: string | null;
}

/** What strangers may learn. */
export function withoutLogin(params: Record<string, unknown> = {}): Record<string, unknown> {
  const logins = loginSecrets();
  return Object.fromEntries(
    Object.entries(params).filter(([, value]) => !logins.some((login) => String(value).includes(login))),
  );
}

/** The address of a web app or page. The login goes to our own pages only, whatever the caller asks for. */
export async function getWebAppUrl(
  url: string,
  options: OstraUrlOptions,
  versionInfo?: VersionRecord,
): Promise<string | undefined> {
  if (!isWebAddress(url)) {
    KivMiniAppConsole.warn('不是网页地址，无法打开');
    return undefined;
  }
  const isTrusted = Boolean(trustedOriginOf(url));
  const { targetUrl } = await getLoadWebAppData({
    ...options,
    url,
    versionInfo,
    uriParams: isTrusted || !options.uriParams ? options.uriParams : withoutLogin(options.uriParams),
    enableVexaLoginJumpToken: isTrusted && options.enableVexaLoginJumpToken,
  });
  return targetUrl;
}

/** Where a mini-app opens from with what is on the device. Nowhere means that it has to be installed first. */
export async function getOstraUrl(uid: string, options: OstraUrlOptions = {}): Promise<OstraUrl> {
  const row = await getLocalVersion(uid);
  if (!row) {
    KivMiniAppConsole.debug('数据库没有版本信息');
    return { uri: null, readAccessURL: null };
  }
  if (row.applicationType !== AppTypeEnum.miniApp) {
    return { uri: (await getWebAppUrl(row.resourceUrl, options, row)) ?? null, readAccessURL: null };
  }
  if (!(await isExistFile(row))) {
    KivMiniAppConsole.warn('Ostra轻应用入口文件不存在', row);
    return { uri: null, readAccessURL: null };
  }
  const { uriParams, uriParamsEncodeDisable, routerPath } = options;
  return { uri: getLocalUri(row, uriParams, uriParamsEncodeDisable, routerPath), readAccessURL: getReadAccessURL(row) };
}
