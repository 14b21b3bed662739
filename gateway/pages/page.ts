import { inEnglish } from '../core/words/english';
import { hongKong } from '../core/words/hongKong';
import type { Staff } from '../session/data/staff';

export interface Visit {
  query: URLSearchParams;
  /** Who is signed in, where the page was opened with the login. */
  visitor?: Staff;
}

/** Answers the inside of a page, or nothing when there is no such page. */
export type WebPage = (visit: Visit) => string | undefined;

export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A text in the language of the application: the page learns it only when it stands there. */
export const say = (zh_CN: string, zh_HK: string, en_US: string): string =>
  `<span lang="zh-CN">${zh_CN}</span><span lang="zh-HK">${zh_HK}</span><span lang="en">${en_US}</span>`;

/** What goods are called, and what is told of them. In Hong Kong's company they have names of their own. */
export function sayGoods(text: string, tenant?: string): string {
  const name = escapeHtml(tenant === 'T4' ? hongKong(text) : text);
  return say(name, name, escapeHtml(inEnglish(text, true) ?? text));
}

/** What the gateway words itself, or a customer's name. */
export const sayData = (text: string): string =>
  say(escapeHtml(text), escapeHtml(hongKong(text)), escapeHtml(inEnglish(text) ?? text));

/** The name of who reads the page. Those who work in Hong Kong have it as it is written there. */
export function sayName({ name, posts }: Staff): string {
  if (!posts.some(({ tenantId }) => tenantId === 'T4')) return escapeHtml(name);
  const inCompany = escapeHtml(hongKong(name));
  return say(escapeHtml(name), inCompany, inCompany);
}

/** A sum in the money of its company. */
export const money = (amount: number | string, tenant?: string): string => `${tenant === 'T4' ? 'HK$' : '¥'}${amount}`;

/** For pages without a bar of the application above them. Its arrow closes the screen, unless it is to do something else. */
export const bar = (title: string, back = "askApplication('close')"): string => `
  <header class="bar">
    <button class="back" aria-label="←" onclick="${back}"><svg viewBox="0 0 24 24" aria-hidden="true"><path d="m15 18-6-6 6-6"/></svg></button>
    <h1>${title}</h1>
  </header>`;

/** Closes a page that nobody is known to read. Where a menu has opened it, the application asks for a new login. */
export const loginLost = `<script>askApplication('close', { type: 1 })</script>`;
