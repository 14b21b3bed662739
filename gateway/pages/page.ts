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

/** What goods are called, and what is told of them. */
export const sayGoods = (text: string): string =>
  say(escapeHtml(text), escapeHtml(text), escapeHtml(inEnglish(text, true) ?? text));

/** The name of who reads the page. Those who work in Hong Kong have it as it is written there. */
export function sayName({ name, posts }: Staff): string {
  if (!posts.some(({ tenantId }) => tenantId === 'T4')) return escapeHtml(name);
  const inCompany = escapeHtml(hongKong(name));
  return say(escapeHtml(name), inCompany, inCompany);
}

/** A sum in the money of its company. */
export const money = (amount: number | string, tenant?: string): string => `${tenant === 'T4' ? 'HK$' : '¥'}${amount}`;

/** For pages without a bar of the application above them. */
export const backButton = (action: string): string =>
  `<button class="back" aria-label="←" onclick="${action}">←</button>`;
