import { uuid } from '#/shell/utils/records';
import { TAB_HEADER } from '../../gateway/core/signature';
import { keptText } from './keptText';

const TAB = 'selvo-host-tab';

/** Tells this tab from others: it stays when the page loads again, and each tab has a login of its own. */
const tabId = () => keptText('sessionStorage', TAB, () => uuid().slice(0, 8));

async function ask<T>(service: string, params: object): Promise<T> {
  const url = new URL(`/host/${service}`, location.href);
  const response = await fetch(url, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', [TAB_HEADER]: tabId() },
    body: JSON.stringify(params),
  });
  if (!response.ok) throw new Error(`host/${service}: ${response.status}`);
  return response.json();
}

let early: { service: string; answer: Promise<unknown> } | undefined;

/** Asks while the application still loads, for the first who wants to know. */
export function askEarly(service: string): void {
  const answer = ask(service, {});
  answer.catch(() => {});
  early = { service, answer };
}

/** Asks the page's own server for what only it may know. */
export function askServer<T>(service: string, params: object = {}): Promise<T> {
  const known = early?.service === service ? early.answer : undefined;
  // Whatever else is asked first may change the answer.
  early = undefined;
  return (known as Promise<T> | undefined) ?? ask(service, params);
}
