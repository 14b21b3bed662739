import type { CachedResource } from '#/components/webView/HostWebView';
import { decoded } from '#/components/webView/pageAddress';

/** Where the content lies that a page asks for, when it was downloaded ahead. */
export function findCached(cached: Readonly<Record<string, string>> | undefined, address: string): CachedResource {
  const key = [decoded(address), address].find((one) => cached && Object.hasOwn(cached, one));
  const filePath = key === undefined ? undefined : cached?.[key];
  return filePath ? { shouldLoad: true, filePath } : { shouldLoad: false };
}
