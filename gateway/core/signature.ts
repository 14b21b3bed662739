/**
 * Carries a page's cookies to the gateway. The browser's own belong to all of its tabs, and each may have another login.
 */
export const COOKIE_HEADER = 'x-host-cookie';

/** Names the tab that asks for a service of the host. */
export const TAB_HEADER = 'x-host-tab';

/** What is signed: names and values in the order in which they travel. The host and the gateway agree on it. */
export function signedText(form: Record<string, unknown>): string {
  const sent = Object.entries(form).filter(([name, value]) => name !== 'sign' && value !== undefined);
  return JSON.stringify(sent.map(([name, value]) => [name, String(value ?? '')]));
}
