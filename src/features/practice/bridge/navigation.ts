import { isRecord, uuid } from '#/shell/utils/records';
import { textOf } from '../talk/values';
import { type AiSimulationAnswer, failResult, okResult, type PageParams, pageOnTop } from './aiPages';
import { AI_SIMULATION_JUMP_TARGET, jumpToAiSimulationMiniApp } from './miniAppJump';

/** In ms: a page that is just loading hears nothing yet. */
const RETRIES = [0, 500, 1200];

const withHash = (route: string): string => (route.startsWith('#') ? route : `#${route}`);

/** A route of a page's own router. */
export function buildHashRoute(path: string, query: Readonly<Record<string, unknown>>): string {
  const pairs = Object.entries(query).map(([name, value]) =>
    [name, String(value ?? '')].map(encodeURIComponent).join('='),
  );
  return withHash([path, pairs.join('&')].filter(Boolean).join(path.includes('?') ? '&' : '?'));
}

/** Leads a page to the route as if its user had, unless it was led there before or has come there by itself. */
const leading = (hash: string, mark: string) => {
  const values = [uuid(), hash, mark].map((value) => JSON.stringify(value)).join(', ');
  return `(function (id, hash, mark) {
  if (window.ledBySelvo === id) return;
  window.ledBySelvo = id;
  if (mark && location.hash.indexOf(mark) >= 0) return;
  history.replaceState(null, '', hash);
  dispatchEvent(new PopStateEvent('popstate', { state: null }));
  dispatchEvent(new HashChangeEvent('hashchange'));
})(${values});`;
};

interface Leading {
  /** A page whose route holds this is left alone. */
  skipIfHashIncludes?: string;
  /** When to try, in ms from now on. */
  retries?: readonly unknown[];
  /** Whether it is the page that is meant: the one on top now, unless told otherwise. */
  isMeant?: (page: unknown) => boolean;
}

/** Leads the page on top to one of its routes. False: there is none. */
export function navigateH5ByHash(hash: string, options: Leading = {}): boolean {
  const own = pageOnTop();
  const { skipIfHashIncludes = '', retries = RETRIES, isMeant = (page) => page === own } = options;
  const script = leading(hash, skipIfHashIncludes);
  const lead = () => {
    const page = pageOnTop();
    if (isMeant(page)) page?.run(script);
  };
  for (const delay of retries) {
    const wait = Number(delay) || 0;
    if (wait > 0) setTimeout(lead, wait);
    else lead();
  }
  return own !== undefined;
}

export async function replaceHash(params: PageParams): Promise<AiSimulationAnswer> {
  const { query, retries, fallbackJumpTo, fallbackExtra, replacePage } = params;
  const [route, path] = [textOf(params.hash), textOf(params.path)];
  if (!route && !path) return failResult('missing_nav_path_or_hash');
  const hash = route ? withHash(route) : buildHashRoute(path, isRecord(query) ? query : {});
  const skipIfHashIncludes = String(params.skipIfHashIncludes ?? '');
  const injected = navigateH5ByHash(hash, {
    skipIfHashIncludes,
    retries: Array.isArray(retries) ? retries : undefined,
  });
  if (injected || !fallbackJumpTo) return okResult('nav_hash_replaced', { hash, injected });
  const jumpTo = String(fallbackJumpTo);
  try {
    const extra = isRecord(fallbackExtra) ? fallbackExtra : {};
    jumpToAiSimulationMiniApp(jumpTo, extra, { replacePage: replacePage === true });
    return okResult('nav_fallback_jump', { hash, fallbackJumpTo: jumpTo });
  } catch (error) {
    const message = (error instanceof Error && error.message) || 'nav_failed';
    return failResult('nav_replace_hash_failed', { hash, message });
  }
}

export const jumpToPracticeList = (params: PageParams): Promise<AiSimulationAnswer> =>
  replaceHash({ path: '/Practice', fallbackJumpTo: AI_SIMULATION_JUMP_TARGET.practiceList, ...params });
