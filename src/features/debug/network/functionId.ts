import { isRecord, parseRecord } from '#/shell/utils/records';

const idIn = (text: string, pattern: RegExp) => {
  const [, id] = pattern.exec(text) ?? [];
  return id && decodeURIComponent(id);
};

/** The gateway function that a request calls: named in its address, its form or its JSON. */
export function extractFunctionId(url: string, body?: unknown): string | null {
  try {
    const named = idIn(url, /[?&]functionId=([^&]+)/);
    if (named) return named;
    if (typeof body === 'string') {
      const inForm = idIn(body, /[?&]functionId=([^&]+)/) || idIn(body, /^functionId=([^&]+)/);
      if (inForm) return inForm;
    }
    const record = typeof body === 'string' ? parseRecord(body) : body;
    return isRecord(record) && record.functionId ? String(record.functionId) : null;
  } catch (error) {
    console.error('extractFunctionId error:', error);
    return null;
  }
}

/** The query of an address, or null where there is none that can be read. */
export function extractUrlParams(url: string): Record<string, string> | null {
  const params: Record<string, string> = {};
  try {
    for (const piece of (url.split('?')[1] ?? '').split('&')) {
      const [name = '', value = ''] = piece.split('=');
      if (name) params[decodeURIComponent(name)] = decodeURIComponent(value);
    }
  } catch {
    return null;
  }
  return Object.keys(params).length ? params : null;
}
