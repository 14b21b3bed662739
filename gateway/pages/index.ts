/*
 * Gathers the pages of all modules under their names and serves them as complete HTML documents.
 * servePage works out who is reading, bodyOf draws the inside and saves the store, and answer adds
 * the frame and headers or gives 404. Names share one record, so a page spread later replaces an
 * earlier one of the same name.
 */
import { saveStore } from '../core/store';
import { affiliatePages } from './affiliate';
import { callingPages } from './calling';
import { cashierPages } from './cashier';
import { customerServicePages } from './customerService';
import { frontCategoryPages } from './frontCategory';
import { guidePages } from './guide';
import { helpPages } from './help';
import { learningPages } from './learning';
import type { Visit, WebPage } from './page';
import { productPages } from './product';
import { releasePages } from './release';
import { serviceFormPages } from './serviceForm';
import { storeScreenPages } from './storeScreen';
import { holderOf, JUMP_ADDRESS, visitorWith } from './visitors';
import { warrantyPages } from './warranty';

/** The company's web pages, by the name in their address `/gateway/pages/<name>`. */
const pages: Readonly<Record<string, WebPage>> = {
  ...productPages,
  ...helpPages,
  ...guidePages,
  ...serviceFormPages,
  ...affiliatePages,
  ...warrantyPages,
  ...cashierPages,
  ...callingPages,
  ...customerServicePages,
  ...frontCategoryPages,
  ...learningPages,
  ...releasePages,
  ...storeScreenPages,
};

/** Pages never reach what belongs to the application, nor can other sites put them into a frame. */
const headers = {
  'content-type': 'text/html; charset=utf-8',
  'content-security-policy': "sandbox allow-forms allow-popups allow-scripts; frame-ancestors 'self'",
  'referrer-policy': 'no-referrer',
  'cache-control': 'no-store',
};

/**
 * The scripts stand before the body because pages call askApplication inline, as loginLost does
 * while it is being parsed.
 */
const documentOf = (body: string) => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<script src="/selvo/bridge.js"></script>
<script src="/selvo/page.js"></script>
<link rel="stylesheet" href="/selvo/page.css">
<link rel="stylesheet" href="/selvo/webPage.css">
${body}`;

function bodyOf(name: string, visit: Visit): string | undefined {
  // Without hasOwn, a name such as "constructor" would reach what the record inherits.
  const body = Object.hasOwn(pages, name) ? pages[name]?.(visit) : undefined;
  // Some sell, or take money.
  saveStore();
  return body;
}

export function servePage({ url }: Request, name: string): Response {
  const { origin, pathname, searchParams: query } = new URL(url);
  // An ordinary address carries its login, if any, in code. The jump address names its target in
  // "to" and the login in wjmpkey.
  if (pathname !== JUMP_ADDRESS) return answer(bodyOf(name, { query, visitor: holderOf(query.get('code')) }));
  const to = query.get('to') ?? '';
  if (!URL.canParse(to, origin)) return new Response('', { status: 400 });
  // Resolving against our origin keeps a plain path here, while "//other.test/x" leads to another
  // host and fails the origin check below.
  const target = new URL(to, origin);
  const [, page] = /^\/gateway\/pages\/([\w/-]+)$/.exec(target.pathname) ?? [];
  const visitor = visitorWith(query.get('wjmpkey'));
  // The login is for our own pages only.
  if (!page || target.origin !== origin || !visitor) return new Response('', { status: 403 });
  // The page gets the target's own parameters, so it never sees the jump token.
  return answer(bodyOf(page, { query: target.searchParams, visitor }));
}

/**
 * Only undefined means that there is no page; an empty body would still be served.
 */
const answer = (body?: string) =>
  body === undefined ? new Response('', { status: 404 }) : new Response(documentOf(body), { headers });
