/*
 * Checks how launch data becomes a jump and how a jump is matched to menus. Addresses are built
 * with JSON in their `params` query and go through `parseLaunchData`, the same entry that
 * shortcuts take. The menu cases compare module codes, which keeps undefined, for a jump that
 * can't be matched, apart from an empty list, for one that no menu grants.
 */
import { describe, expect, it } from 'vitest';
import { type AppShortcut, launchOptionKeyEnum } from '#/host/KivAppUtil';
import { cpos_uuid, wob_ma_uuid } from '#/shell/miniApps';
import { getPermissionDataArray, type JumpRecord, parseLaunchData, shortcutJumpConfig } from './launchJump';

const address = (params: unknown, start = 'kivselvo://business/jump') =>
  `${start}?source=sms&params=${encodeURIComponent(JSON.stringify(params))}`;
const parseUrl = (url: unknown) => parseLaunchData({ [launchOptionKeyEnum.url]: { url: url as string } });

describe('an opened address', () => {
  const orders = { pageRoute: 'OrderList', menuRouter: 'OrderList' };
  // What parsing adds to `orders`: the jump type, and empty `routerParams` when the link carries
  // no `params`.
  const toOrders = { jumpType: 'appPage', ...orders, routerParams: {} };
  // A field of the wrong type is dropped and the rest still counts: with `miniAppCode: ['m']` the
  // link stays a page jump. Scheme, host and action must match exactly, upper and lower case
  // included. The damaged case ends in a lone `%`, which can't be decoded.
  it.each([
    ['a page', address(orders), toOrders],
    ['its properties', address({ ...orders, params: { tab: 2 } }), { ...toOrders, routerParams: { tab: 2 } }],
    ['a mini-app', address({ ...orders, miniAppCode: 'm' }), { jumpType: 'ostra', miniAppCode: 'm', routerParams: {} }],
    ['fields that are no texts', address({ ...orders, miniAppCode: ['m'], moduleCode: {}, params: [1] }), toOrders],
    ['no target', address({ params: {} }), undefined],
    ['a list', address([orders]), undefined],
    ['null', address(null), undefined],
    ['damaged parameters', 'kivselvo://business/jump?params=%7B%', undefined],
    ['another scheme', address(orders, 'KIVSELVO://business/jump'), undefined],
    ['another host', address(orders, 'kivselvo://business.example/jump'), undefined],
    ['another action', address(orders, 'kivselvo://business/pay'), undefined],
    ['no address', 'javascript:alert(1)', undefined],
    ['nothing', undefined, undefined],
  ])('with %s', (_, url, expected) => expect(parseUrl(url)).toEqual(expected));
});

it('reads a shortcut before an address, and knows its own shortcuts only', () => {
  const open = (key: string) =>
    parseLaunchData({
      [launchOptionKeyEnum.shortcut]: { key, title: '' } as AppShortcut,
      [launchOptionKeyEnum.url]: { url: address({ moduleCode: 'M1' }) },
    });
  expect(open('orderManager')).toMatchObject({ pageRoute: 'OrderList' });
  // Each plain object inherits `constructor`, so a lookup that didn't ask for own keys would find
  // something here.
  expect(open('constructor')).toBeUndefined();
});

it.each<[string, JumpRecord | undefined, string[] | undefined]>([
  ['a module before a router', { jumpType: 'appPage', moduleCode: 'M1', menuRouter: 'OrderList' }, ['M1']],
  ['a router', { jumpType: 'appPage', menuRouter: 'OrderList' }, ['M2']],
  ['a page alone', { jumpType: 'appPage', pageRoute: 'OrderList' }, undefined],
  ['a mini-app', { jumpType: 'ostra', miniAppCode: wob_ma_uuid }, []],
  ['a mini-app that another edition replaces', shortcutJumpConfig.wobIcon, ['M3']],
])('finds the menus that grant %s', (_, jump, codes) => {
  // The last case names `wob_ma_uuid` itself, which no menu here holds; it finds M3 through the
  // value configured for another edition.
  const moduleApps = [
    { moduleCode: 'M1' },
    { moduleCode: 'M2', menuRouter: 'OrderList' },
    { moduleCode: 'M3', miniAppCode: cpos_uuid },
  ];
  const found = getPermissionDataArray({ ...(jump as JumpRecord), moduleApps });
  expect(found?.map((menu) => menu.moduleCode)).toEqual(codes);
});
