import { formText } from '#/shell/http';
import { isRecord } from '#/shell/utils/records';
import { addQuery } from '../sdk/query';

export type Fields = Record<string, unknown>;
export type Headers = Record<string, string>;

/** Records within records become fields with brackets, as forms and queries have them. */
export function flat(params: unknown, outer = ''): Fields {
  const fields = Object.entries(params ?? {}).map(([name, value]) => {
    const field = outer ? `${outer}[${name}]` : name;
    return isRecord(value) || Array.isArray(value) ? flat(value, field) : { [field]: value };
  });
  return Object.assign({}, ...fields);
}

export function withQuery(address: string, params: unknown): string {
  const query = formText(flat(params));
  return query ? addQuery(address, query) : address;
}

const isNamed =
  (wanted: string) =>
  ([name]: [string, unknown]) =>
    name.toLowerCase() === wanted;

/** Pages write the names of headers as they like. */
export const headerOf = (headers: Headers, wanted: string): string =>
  String(Object.entries(headers).find(isNamed(wanted))?.[1] ?? '');

/** The kind of a call's body, without what may follow it, as the character set. */
export const contentTypeOf = (headers: Headers): string =>
  headerOf(headers, 'content-type').replace(/;.*$/s, '').trim().toLowerCase();

export const withoutHeader = (headers: Headers, unwanted: string): Headers =>
  Object.fromEntries(Object.entries(headers).filter((header) => !isNamed(unwanted)(header)));
