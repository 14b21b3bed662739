import { askFirst, dropQuestion } from './askFirst';
import { baseInfo, tell } from './bridge';
import { button, type Content, fill, h, iconButton, toast } from './elements';
import { common, locale } from './texts';
import './theme';

declare global {
  interface Window {
    onAndroidPhysicalBack?: () => void;
  }
}

type Params = Readonly<Record<string, string>>;

export type Loss = Parameters<typeof askFirst>;

export interface View {
  title: string;
  body: Content;
  /** Stays at the bottom. */
  foot?: Content;
  /** What the user is asked before going back, while something would be lost. */
  loss?: () => Loss | undefined;
  /** Runs once another page shows. */
  leave?: () => void;
}

/** Makes a page. `isOpen` tells whether it is still the one that shows. */
export type Page = (params: Params, isOpen: () => boolean) => View | Promise<View>;

interface Place {
  path: string;
  params: Params;
}

function startPlace(): Place {
  const [path = '', query] = location.hash.replace(/^[#/]+/, '').split('?');
  return { path, params: Object.fromEntries(new URLSearchParams(query)) };
}

let begin = startPlace();
const place = (): Place => history.state?.place ?? begin;

let pages: Readonly<Record<string, Page>> = {};
let isHome = false;
let turn = 0;
let leave: View['leave'];
let loss: View['loss'];
/** Of the page that shows, in the history. */
let step: unknown;

const title = h('h1');
const start = h('div.side');
const body = h('main');
const foot = h('footer');

export const close = (result: object = {}): void => tell('close', { params: result });

async function back(): Promise<void> {
  if (dropQuestion()) return;
  const own = turn;
  const question = loss?.();
  if (question) {
    // The page may have ended by itself meanwhile.
    if (!(await askFirst(...question)) || own !== turn) return;
    loss = undefined;
  }
  if (history.state?.place) history.back();
  else if (!isHome) close({ type: 0 });
  else if (begin.path) {
    begin = { path: '', params: {} };
    void draw();
  }
}

const placeholders = () => [1, 2, 3].map(() => h('div.card.coming', h('i'), h('i'), h('i')));

async function draw(keeps = false): Promise<void> {
  turn += 1;
  const own = turn;
  const isOpen = () => own === turn;
  const { path, params } = place();
  if (!keeps) {
    step = history.state;
    leave?.();
    leave = undefined;
    loss = undefined;
    dropQuestion();
    fill(foot);
    fill(body, ...placeholders());
    body.ariaBusy = 'true';
  }
  try {
    if ((await baseInfo).fromPage === 'bottomTab') isHome = true;
    if (!isOpen()) return;
    fill(start, (history.state?.place || !isHome || path) && iconButton(common('back'), 'back', back));
    const view = await (pages[path] ?? pages[''])?.(params, isOpen);
    if (!isOpen() || !view) return;
    leave = view.leave;
    loss = view.loss;
    title.textContent = view.title;
    fill(body, view.body);
    fill(foot, view.foot);
  } catch (error) {
    if (!isOpen()) return;
    fill(foot);
    fill(
      body,
      h(
        'div.empty',
        h('p', (error as Error).message),
        button(common('reload'), () => draw(), 'small'),
      ),
    );
  }
  body.ariaBusy = null;
}

/** Shows the page as it is now. */
export const refresh = (): Promise<void> => draw(true);

/** Opens another page of the mini-app; back leads here again. */
export function open(path: string, params: Params = {}): void {
  history.pushState({ place: { path, params } }, '');
  void draw();
  scrollTo(0, 0);
}

export const goBack = back;

/** So long a closing mini-app still shows that something is done. */
const LAST_WORDS = 1000;

let covered = false;
let returning: (() => unknown) | undefined;

/**
 * Does what can be done only once, and goes back. Where no answer came, a look tells whether it is done: perhaps by
 * this call, perhaps by somebody else, as the page then says.
 */
export async function settle(work: Promise<unknown>, isDone: () => Promise<unknown>, done: string): Promise<void> {
  const own = turn;
  const isOurs = await work.then(
    () => true,
    async (error) => {
      if (await isDone().catch(() => false)) return false;
      throw error;
    },
  );
  if (isOurs) {
    toast(done);
    if (!history.state?.place) await new Promise((resolve) => setTimeout(resolve, LAST_WORDS));
  }
  // Who has left meanwhile stays where they are.
  if (own !== turn) return;
  if (!isOurs) return refresh();
  // One that was asked meanwhile would be all that closes.
  dropQuestion();
  await back();
}

/** Whether another screen of the application lies above. */
export const isCovered = (): boolean => covered;

/** Runs whenever the mini-app shows again. */
export const onReturn = (work: () => unknown): void => {
  returning = work;
};

function followScreen(bar: Element): void {
  const observer = new IntersectionObserver(([entry]) => {
    const wasCovered = covered;
    covered = !entry?.isIntersecting;
    // What goes on in a page would begin anew.
    if (wasCovered && !covered && !leave) returning?.();
  });
  observer.observe(bar);
}

/** Shows the mini-app's pages; '' is the first one. One that is a home of its own can't be left by its back arrow. */
export function show(all: Readonly<Record<string, Page>>, name: string, options: { isHome?: boolean } = {}): void {
  pages = all;
  isHome = options.isHome ?? false;
  title.textContent = name;
  document.title = name;
  document.documentElement.lang = locale;
  const bar = h('header', start, title, h('div.side'));
  document.body.append(bar, body, foot);
  followScreen(bar);
  window.onAndroidPhysicalBack = back;
  addEventListener('popstate', ({ state }) => {
    // The system has gone back already. Where the application leads elsewhere there is no state.
    if (!state || !loss?.()) return void draw();
    history.pushState(step, '');
    void back();
  });
  // The application may lead to another page.
  addEventListener('hashchange', () => {
    begin = startPlace();
    void draw();
  });
  void draw();
}
