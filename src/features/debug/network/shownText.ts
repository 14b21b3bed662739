import { withoutSecrets } from '#/shell/secrets';
import type { RequestRecord } from './requestRecords';

/** The value that a JSON text holds, or else the text itself. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export const asJson = (value: unknown): string =>
  typeof value === 'string' ? value : (JSON.stringify(value, null, 2) ?? String(value));

export const responseText = (response: unknown): string =>
  asJson(typeof response === 'string' ? parsed(response) : response);

/** Decoded, a form may show what its percent codes hid. */
export function bodyText(body: unknown): string {
  if (typeof body !== 'string') return asJson(body);
  try {
    return withoutSecrets(asJson(parsed(decodeURIComponent(body))));
  } catch {
    return asJson(parsed(body));
  }
}

export const paramsText = (params: NonNullable<RequestRecord['params']>): string =>
  asJson(params.body === undefined ? params : { ...params, body: parsed(params.body) });
