import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { growth_center_ma_uuid } from '#/shell/miniApps';
import { jumpToMiniAppFunc } from './jumpToMiniAppFunc';

let app: ReturnType<typeof freshApp>;
let moves: unknown[];
let clicks: Record<string, unknown>[];

beforeEach(() => {
  moves = [];
  clicks = [];
  const recordWithModel = async (_: string, click: Record<string, unknown>) => ({ code: clicks.push(click) && 0 });
  app = freshApp({ host: { KivMaModule: { recordWithModel } } });
  const noted = (name: string) => (target: object) => void moves.push([name, target]);
  setActions({ push: noted('push'), replace: noted('replace'), getCurrentRoutes: () => [] } as unknown as Router);
});

it.each([
  ['no menus', 'app', null, true, '暂无访问权限，请联系店长'],
  ['other menus', 'app', [{ miniAppCode: 'other' }], true, '暂无访问权限，请联系店长'],
  ['its own menu', 'app', [{ miniAppCode: 'app' }], true, undefined],
  ['no menus, where none are asked for', 'app', null, false, undefined],
  ['no id', '', null, false, '网页打不开'],
])('with %s', (_, uuid, menus, checkPermission, refusal) => {
  const toast = vi.spyOn(KivToast, 'showString').mockClear();
  jumpToMiniAppFunc({ uuid }, menus, checkPermission);
  expect(toast.mock.calls[0]?.[0]).toBe(refusal);
  expect([moves.length, clicks.length]).toEqual(refusal ? [0, 0] : [1, 1]);
  toast.mockRestore();
});

it('opens none on a terminal', () => {
  Global.isPosDevice = true;
  jumpToMiniAppFunc({ uuid: 'app' }, null, false);
  expect([moves, clicks]).toEqual([[], []]);
});

it('puts the wishes of a caller above those of the mini-app, but not another mini-app in its place', () => {
  jumpToMiniAppFunc({ uuid: growth_center_ma_uuid, growth: false, targetUuid: 'x', path: '/a' }, null, false, true);
  jumpToMiniAppFunc({ uuid: growth_center_ma_uuid, isMenuClick: true, menuName: '' }, null, false);
  const uuids = { uuid: growth_center_ma_uuid, targetUuid: growth_center_ma_uuid };
  expect(moves).toMatchObject([
    ['replace', { props: { extras: { ...uuids, growth: false, path: '/a' } } }],
    ['push', { props: { extras: { ...uuids, growth: true } } }],
  ]);
  expect(clicks).toMatchObject([
    { cls: 'W_Selvo_growthCenter', clp: '跳转Ostra应用' },
    { cls: 'W_Selvo_growthCenter', extra: { clickType: 'menu' } },
  ]);
  expect(clicks[0]?.extra).not.toHaveProperty('clickType');
});

it('shows a mini-app in the panel without another route, also where it should replace one', () => {
  jumpToMiniAppFunc({ uuid: 'app', jumpToHalfMiniApp: true }, null, false, true);
  expect(moves).toEqual([]);
  expect(app.getState().CommonHalfMiniAppPanel).toMatchObject({
    panelVisible: true,
    extrasInfo: { extras: { targetUuid: 'app' } },
  });
});
