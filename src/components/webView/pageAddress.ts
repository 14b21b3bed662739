import { getStatusBarHeight } from '#/shell/utils';

/** A text with broken percent signs stays as it is. */
export function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Parameters in the order of their first appearance; those that come several times are lists. */
export function readQuery(query: string): Map<string, string | string[]> {
  const params = new Map<string, string | string[]>();
  for (const pair of query.split('&').filter(Boolean)) {
    const at = pair.includes('=') ? pair.indexOf('=') : pair.length;
    const [name = '', value = ''] = [pair.slice(0, at), pair.slice(at + 1)].map((part) =>
      decoded(part.replace(/\+/g, ' ')),
    );
    const key = name.replace(/\[\d*\]$/, '');
    const before = params.get(key);
    params.set(key, before === undefined && key === name ? value : [before ?? [], value].flat());
  }
  return params;
}

/** The address of a page with what it learns of the application. `more` goes before what the address says itself. */
export function pageAddress(address: string, more: Record<string, string> = {}): string {
  const [base = '', asked = ''] = address.split('?');
  // A fragment behind the query is no part of it.
  const [query = ''] = asked.split('#');
  const fragment = asked.includes('#') ? address.slice(address.indexOf('#', base.length)) : '';
  const own = { source: 'Selvo', statusBarHeight: String(getStatusBarHeight()) };
  const params = new Map<string, string | string[]>([
    ...Object.entries(own),
    ...readQuery(query),
    ...Object.entries(more),
  ]);
  const pairs = [...params].flatMap(([name, value]) =>
    Array.isArray(value) ? value.map((one, at) => [`${name}[${at}]`, one]) : [[name, value]],
  );
  return `${base}?${pairs.map((pair) => pair.map(encodeURIComponent).join('=')).join('&')}${fragment}`;
}
