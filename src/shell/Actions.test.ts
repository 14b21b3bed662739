/*
 * Checks navigation in two ways. The first group uses a navigator that merely writes down its
 * calls, to see that `Actions` announces the coming stack before it asks for the change. The
 * second plays whole stacks on a router that really changes them, with sales interrupted in
 * between, and compares the pages left open. `stack` and `heard` are shared by the first group and
 * the listener, so `heard` is emptied before each test.
 */
import { afterEach, beforeEach, describe, expect, it, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions, type AnyRoute, type CheckedRoute, getCurrentRouteInfo, type Router, setActions } from './Actions';
import { closeFrom } from './closePage';
import { EventEmitter, eventNameList } from './EventEmitter';
import { backToWork } from './openHome';

/**
 * The cast lets short made-up names such as "A" pass as routes.
 */
const route = (name: string) => name as CheckedRoute;
const target = (name: string) => ({ routeName: route(name), props: { id: 1 } });

let stack: string[] = [];
let heard: Array<readonly string[] | string> = [];
/**
 * Announcements land in `heard` as arrays and navigator calls as strings, so one list shows both
 * the kind and the order.
 */
const hear = (names: readonly string[]) => void heard.push(names);

/** A navigator that only notes what it is asked to do. */
const router = new Proxy({} as Router, {
  // Any property read gives a function. `getCurrentRoutes` answers from `stack`; every other
  // operation is noted as text, "pop []" for instance, and leaves `stack` as it is. An announced
  // stack therefore has to be worked out by `Actions` beforehand.
  get: (_, operation: string) =>
    operation === 'getCurrentRoutes'
      ? () => stack.map((routeName) => ({ routeName, params: {} }))
      : (...args: unknown[]) => void heard.push(`${operation} ${JSON.stringify(args)}`),
});

beforeEach(() => {
  freshApp();
  heard = [];
  setActions(router);
  EventEmitter.addEventListener(eventNameList.routeChange, hear);
});
// Needs the same function that was added; otherwise listeners would pile up and note each
// announcement several times.
afterEach(() => EventEmitter.removeEventListener(eventNameList.routeChange, hear));

describe('Actions', () => {
  // The last column is the stack to be announced, or undefined where none is: popping the only
  // page, going to a page that isn't open, or `deleteRoutes`. `jumpTo` A on "A B A C" gives "A B
  // A", so the nearest A from the top counts; a page that isn't open, like D, is put on top.
  it.each<[string, string, () => void, string | undefined]>([
    ['push', 'A', () => Actions.push(target('B')), 'A B'],
    ['resetTo', 'A B', () => Actions.resetTo(target('H')), 'H'],
    ['replace', 'A B', () => Actions.replace(target('C')), 'A C'],
    ['jumpTo', 'A B A C', () => Actions.jumpTo(target('A')), 'A B A'],
    ['jumpTo', 'A B', () => Actions.jumpTo(target('D')), 'A B D'],
    ['pop', 'A B', () => Actions.pop(), 'A'],
    ['pop', 'A', () => Actions.pop(), undefined],
    ['goBack', 'A B C', () => Actions.goBack(), 'A B'],
    ['popTo', 'A B C', () => Actions.popTo(route('A')), 'A'],
    ['popTo', 'A B', () => Actions.popTo(route('X')), undefined],
    ['popToWithRefresh', 'A B', () => Actions.popToWithRefresh<AnyRoute>(route('A'), { needReloadId: 5 }), 'A'],
    ['deleteRoutes', 'A B C', () => Actions.deleteRoutes(1, 1), undefined],
  ])('%s on [%s] announces the coming stack, then asks the navigator', (operation, open, act, expected) => {
    stack = open.split(' ');
    act();
    // All entries but the last are announcements: exactly one where a stack is expected, otherwise
    // none.
    expect(heard.slice(0, -1)).toEqual(expected ? [expected.split(' ')] : []);
    // The navigator's call has to come last, under the operation's own name.
    expect(heard.at(-1)).toMatch(new RegExp(`^${operation} `));
  });

  // The navigator's `params` come back as `props`; an empty stack gives null rather than an empty
  // route.
  it('knows the top screen, and that there may be none', () => {
    stack = ['A', 'B'];
    expect(getCurrentRouteInfo()).toEqual({ routeName: 'B', props: {} });
    stack = [];
    expect(getCurrentRouteInfo()).toBeNull();
  });
});

/** Pages above the bar were opened by a sale that has begun above those below it. */
test.each<[string, string, () => void, string]>([
  [
    'a list further below',
    'HomeView OrderList Form | Detail',
    () => Actions.popTo(route('OrderList')),
    'HomeView OrderList Form Detail',
  ],
  ['the page that was interrupted', 'HomeView List | Detail', () => Actions.popTo(route('List')), 'HomeView List'],
  [
    'the list below the messages',
    'HomeView List MessageCenter | Detail',
    () => Actions.popTo(route('List')),
    'HomeView List',
  ],
  [
    'the form below the messages that a notice has opened',
    'HomeView List Form | MessageCenter | Detail',
    () => Actions.popToWithRefresh<AnyRoute>(route('List'), { needReloadId: 1 }),
    'HomeView List Form MessageCenter Detail',
  ],
  ['a home', 'HomeView List Form | Detail', () => Actions.popTo(route('HomeView')), 'HomeView'],
  [
    'a search of its own',
    'HomeView Search Goods | Goods',
    () => Actions.jumpTo(target('Search')),
    'HomeView Search Goods Goods Search',
  ],
  [
    'the search it has',
    'HomeView Search | Search Goods',
    () => Actions.jumpTo(target('Search')),
    'HomeView Search Search',
  ],
  [
    'no checkout of another sale',
    'HomeView Checkout | Detail Pay',
    () => closeFrom('Checkout'),
    'HomeView Checkout Detail Pay',
  ],
  [
    'its own checkout',
    'HomeView Checkout | Cart Checkout Pay Done',
    () => closeFrom('Checkout'),
    'HomeView Checkout Cart Done',
  ],
  ['a form, and not home', 'HomeView Form | MessageCenter | List', backToWork, 'HomeView Form'],
  ['the home above which all began', 'HomeView | MessageCenter | List', backToWork, 'HomeView'],
])('a way back above a page that waits leads to %s', (_, pages, go, left) => {
  // `open` is read again after the way back, so it has to be the list that the played router keeps
  // changing.
  const open = playRouter();
  for (const [index, part] of pages.split(' | ').entries()) {
    // No sale is interrupted before the first part. "HomeView Form | MessageCenter | List"
    // interrupts twice: with Form on top, then with MessageCenter.
    if (index) interruptSale();
    for (const name of part.split(' ')) Actions.push(target(name));
  }
  go();
  // Where the result equals the pages without their bars, nothing was closed. In "HomeView
  // Checkout | Cart Checkout Pay Done", `closeFrom` takes out the upper Checkout and Pay, while
  // Done on top and the waiting sale's Checkout stay.
  expect(open.join(' ')).toBe(left);
});
