import { getStatusBarHeight } from '#/shell/utils';

/** A text with broken percent signs stays as it is. */
export function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The scheme of an address, read as browsers do: they overlook blanks and control characters in it. */
export const schemeOf = (address: string): string | undefined =>
  /^([a-z][a-z\d+.-]*):/i.exec(address.replace(/[^!-\uffff]/g, ''))?.[1]?.toLowerCase();

/** Whether an address leads to the web, and so neither runs a script nor reads files. One without a scheme goes on from here. */
export const isWebAddress = (address: string): boolean => /^https?$/.test(schemeOf(address) ?? 'https');

/**
 * The address of a web page as a menu, message or link names it. Some encode it and don't say so: such an address would
 * lead nowhere as it is.
 */
export const plainAddress = (address: string, isEncoded = false): string =>
  isEncoded || /^(https?%3A|%2F)/i.test(address) ? decoded(address) : address;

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
    if (Array.isArray(before)) before.push(value);
    else if (before !== undefined) params.set(key, [before, value]);
    else params.set(key, key === name ? value : [value]);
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
