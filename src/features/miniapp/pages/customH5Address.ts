import { appendQueryToPath, compactQueryParams } from './query';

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
