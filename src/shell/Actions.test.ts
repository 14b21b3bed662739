import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { Actions, type AnyRoute, type CheckedRoute, getCurrentRouteInfo, type Router, setActions } from './Actions';
import { EventEmitter, eventNameList } from './EventEmitter';

const route = (name: string) => name as CheckedRoute;
const target = (name: string) => ({ routeName: route(name), props: { id: 1 } });

let stack: string[] = [];
let heard: Array<readonly string[] | string> = [];
const hear = (names: readonly string[]) => void heard.push(names);

/** A navigator that only notes what it is asked to do. */
const router = new Proxy({} as Router, {
  get: (_, operation: string) =>
    operation === 'getCurrentRoutes'
      ? () => stack.map((routeName) => ({ routeName, params: {} }))
      : (...args: unknown[]) => void heard.push(`${operation} ${JSON.stringify(args)}`),
});

beforeEach(() => {
  heard = [];
  setActions(router);
  EventEmitter.addEventListener(eventNameList.routeChange, hear);
});
afterEach(() => EventEmitter.removeEventListener(eventNameList.routeChange, hear));

describe('Actions', () => {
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
    expect(heard.slice(0, -1)).toEqual(expected ? [expected.split(' ')] : []);
    expect(heard.at(-1)).toMatch(new RegExp(`^${operation} `));
  });

  it('knows the top screen, and that there may be none', () => {
    stack = ['A', 'B'];
    expect(getCurrentRouteInfo()).toEqual({ routeName: 'B', props: {} });
    stack = [];
    expect(getCurrentRouteInfo()).toBeNull();
  });
});
