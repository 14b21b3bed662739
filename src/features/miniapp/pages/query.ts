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

export const compactQueryParams = (params: Readonly<Record<string, unknown>> = {}): Record<string, unknown> =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value !== null && value !== undefined));

/** What follows a second question mark is no part of the query. */
export function appendQueryToPath(path: string, params: Readonly<Record<string, unknown>>): string {
  const [base = '', query = ''] = path.split('?');
  const all = queryOf(compactQueryParams({ ...Object.fromEntries(readQuery(query)), ...params }));
  return all ? `${base}?${all}` : base;
}
