import type { OpenedUrl } from '#/host/KivAppUtil';
import { withoutSecrets } from '#/shell/secrets';
import { isRecord, parseRecord } from '#/shell/utils/records';

export const pageJumpTypeEnum = { APP_PAGE: 'appPage', OSTRA: 'ostra' } as const;

/** What a launch opens: a page of the application or a mini-app. */
export interface LaunchJump {
  /** A `pageJumpTypeEnum` value. */
  jumpType: (typeof pageJumpTypeEnum)[keyof typeof pageJumpTypeEnum];
  pageRoute?: string;
  /** The menu that grants the target, by its router or by its module. */
  menuRouter?: string;
  moduleCode?: string;
  miniAppCode?: string;
  /** Properties of the page, or parameters of the mini-app. */
  routerParams?: Readonly<Record<string, unknown>>;
}

type Fields = Record<string, unknown>;

const SCHEME = 'kivselvo';
const HOST = 'business';

function parseUrlManually(url: string): { scheme: string; host: string; path: string; query: string } | undefined {
  const [, scheme, host, path = '', query = ''] = /^([^:]+):\/\/([^/?]*)(\/[^?]*)?(?:\?(.*))?$/s.exec(url) ?? [];
  return scheme === undefined || host === undefined ? undefined : { scheme, host, path, query };
}

/** Keys and values as they stand: nothing is decoded. */
function parseQueryString(query: string): ReadonlyMap<string, string> {
  const pairs = query.split('&').map((pair) => pair.split('='));
  return new Map(pairs.flatMap(([key, value = '']) => (key ? [[key, value]] : [])));
}

function readParams(text: string | undefined): Fields {
  if (!text) return {};
  try {
    const params = parseRecord(decodeURIComponent(text));
    if (params) return params;
  } catch {
    // Said below.
  }
  console.warn('解析params参数失败');
  return {};
}

/** Anyone can write such an address: only texts count where a text belongs. */
function buildJumpData(target: Fields): LaunchJump | undefined {
  const textOf = (name: string) => {
    const value = target[name];
    return typeof value === 'string' && value ? { [name]: value } : undefined;
  };
  const routerParams = isRecord(target.params) ? target.params : {};
  const miniApp = textOf('miniAppCode');
  if (miniApp) return { jumpType: pageJumpTypeEnum.OSTRA, ...miniApp, routerParams };
  const page = { ...textOf('moduleCode'), ...textOf('pageRoute'), ...textOf('menuRouter') };
  if (Object.keys(page).length) return { jumpType: pageJumpTypeEnum.APP_PAGE, ...page, routerParams };
  console.warn('URL Scheme参数不完整，无法构建跳转数据');
  return undefined;
}

/**
 * What an address like `kivselvo://business/jump?source=...&timestamp=...&params=...` opens;
 * `params` is the URI-encoded JSON of the target.
 */
export function parseUrlSchemeLaunchData({ url }: Partial<OpenedUrl>): LaunchJump | undefined {
  const refuse = (reason: string, detail = '') => void console.warn(reason, detail);
  if (typeof url !== 'string' || !url) return refuse('URL Scheme数据格式错误');
  const parts = parseUrlManually(url);
  if (!parts) return refuse('URL Scheme格式解析失败');
  const { scheme, host, path, query } = parts;
  if (scheme !== SCHEME) return refuse(`URL Scheme协议不匹配，期望${SCHEME}:`, scheme);
  if (host !== HOST) return refuse(`URL Scheme host不匹配，期望${HOST}:`, host);
  const action = path.slice(1);
  if (!action) return refuse('URL Scheme缺少action参数');
  const values = parseQueryString(query);
  const params = readParams(values.get('params'));
  console.log('URL Scheme解析结果', {
    action,
    source: values.get('source'),
    timestamp: values.get('timestamp'),
    params: withoutSecrets(params),
  });
  if (action !== 'jump') return refuse('不支持的URL Scheme action:', action);
  return buildJumpData(params);
}
