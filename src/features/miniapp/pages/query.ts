import { readQuery } from '#/components/webView/pageAddress';
import { isRecord } from '#/shell/utils/records';

/** Lists and records become a pair for each value: `a[0]=1`, `b[key]=2`. */
function pairsOf(name: string, value: unknown): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((one, at) => pairsOf(`${name}[${at}]`, one));
  if (isRecord(value)) return Object.entries(value).flatMap(([key, one]) => pairsOf(`${name}[${key}]`, one));
  return [`${encode(name)}=${encode(String(value ?? ''))}`];
}

/** Also the signs that scripts leave alone. */
const encode = (text: string) =>
  encodeURIComponent(text).replace(/[!'()*]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

export const queryOf = (params: Readonly<Record<string, unknown>>): string =>
  Object.entries(params)
    .flatMap(([name, value]) => pairsOf(name, value))
    .join('&');

const compactQueryParams = (params: Readonly<Record<string, unknown>> = {}): Record<string, unknown> =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value !== null && value !== undefined));

/** What follows a second question mark is no part of the query. */
function appendQueryToPath(path: string, params: Readonly<Record<string, unknown>>): string {
  const [base = '', query = ''] = path.split('?');
  const all = queryOf(compactQueryParams({ ...Object.fromEntries(readQuery(query)), ...params }));
  return all ? `${base}?${all}` : base;
}

interface CustomH5Url {
  rawUrl: string;
  fixedParams?: Readonly<Record<string, unknown>>;
  passThroughParams?: Readonly<Record<string, unknown>>;
}

/** The address of an outside page with what it is told. Pages with a route behind "#" read it there. */
export function buildCustomH5Url({ rawUrl, fixedParams, passThroughParams }: CustomH5Url): string {
  const params = compactQueryParams({ ...fixedParams, ...passThroughParams });
  if (!rawUrl || Object.keys(params).length === 0) return rawUrl;
  const at = rawUrl.indexOf('#');
  return at < 0
    ? appendQueryToPath(rawUrl, params)
    : `${rawUrl.slice(0, at)}#${appendQueryToPath(rawUrl.slice(at + 1), params)}`;
}
