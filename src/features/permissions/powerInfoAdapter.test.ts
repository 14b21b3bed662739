/*
 * Checks how the newer permission answer is brought into the older shape and how modules then
 * become menus. The functions are called directly with literal answers, including ones that must
 * pass untouched or cannot be read. Only the warning log is spied on; the texts come from the real
 * message look-up.
 */
import { expect, test, vi } from 'vitest';
import { KivLog } from '#/shell/log';
import {
  adaptNewPermissionsResponse,
  getLocalizedDisplayName,
  handleModuleGroups,
  mapTemplateCode,
  normalizePowerInfoResponse,
} from './powerInfoAdapter';

test('the answer for the whole account takes the shape that editions have', () => {
  // Groups and menus are out of order on purpose. Group 'a' and menu 'm1' have no order, count as
  // 0 and come first; 'b' and 'c' share order 2 and keep their given sequence.
  const answer = {
    homeTemplateCode: 'ht02',
    pageCode: 'page',
    menuGroups: [
      { groupCode: 'b', groupOrder: 2 },
      {
        groupCode: 'a',
        groupName: '销售',
        menuList: [
          { menuCode: 'm2', menuOrder: 1, miniAppCode: 'uuid' },
          { menuCode: 'm1', menuName: '订单管理', menuRouter: 'OrderList', miniAppCode: '' },
        ],
      },
      { groupCode: 'c', groupOrder: 2 },
    ],
  };
  const adapted = normalizePowerInfoResponse(answer);
  expect(adapted).toMatchObject({
    homeTemplateType: 'manager',
    homeTemplateCode: 'ht02',
    pageCode: 'page',
    moduleGroups: [
      {
        groupCode: 'a',
        moduleAppList: [
          { moduleCode: 'm1', moduleName: '订单管理', moduleSource: 2, moduleOrder: 0, checkShopFlag: false },
          { moduleCode: 'm2', moduleSource: 1, miniAppCode: 'uuid', childMenuList: [] },
        ],
      },
      { groupCode: 'b', moduleAppList: [] },
      { groupCode: 'c', moduleAppList: [] },
    ],
  });
});

// The last row has a menuGroups array as well, but an empty productApps array is still truthy and
// marks the answer as one with editions.
test.each([[undefined], [{ menuGroups: 'x' }], [{ menuGroups: [], productApps: [] }]])(
  '%o stays as it is',
  (answer) => {
    // toBe compares identity, so even an equal copy would fail.
    expect(normalizePowerInfoResponse(answer)).toBe(answer);
  },
);

test('an answer that cannot be read gives no menus', () => {
  // Reading groupCode of the null group throws inside the adapter, which must answer with defaults
  // instead of passing the error on.
  const broken = { menuGroups: [null] } as never;
  expect(adaptNewPermissionsResponse(broken)).toEqual({
    moduleGroups: [],
    homeTemplateType: 'guide',
    homeTemplateCode: '',
    pageCode: '',
  });
});

test('an unknown template is taken for that of guides, with a warning', () => {
  const warn = vi.spyOn(KivLog, 'w');
  expect(mapTemplateCode('ht05')).toBe('nonOperate');
  expect(warn).not.toHaveBeenCalled();
  expect(mapTemplateCode('')).toBe('guide');
  // The one warning stems from the empty code, as the check above ran after 'ht05' had been
  // mapped.
  expect(warn).toHaveBeenCalledOnce();
  warn.mockRestore();
});

test('modules become menus', () => {
  expect(handleModuleGroups(undefined)).toBeUndefined();
  // The fallback only satisfies the type checker, since a given list never yields undefined.
  const [sales, empty] =
    handleModuleGroups([
      {
        groupCode: 'g',
        groupName: '销售',
        moduleAppList: [{ moduleCode: 'M1', moduleName: '订单', menuRouter: 'OrderList' }],
      },
      { groupCode: 'e' },
    ]) ?? [];
  expect(sales).toMatchObject({
    id: 'g',
    displayPowerName: '销售',
    children: [{ id: 'M1', powerId: 'M1', parentPower: 'g', powerName: '订单', pagePath: 'OrderList' }],
  });
  // A group without modules keeps children undefined rather than getting an empty list.
  expect(empty?.children).toBeUndefined();
});

test('a name with a message key shows in the current language', () => {
  expect(getLocalizedDisplayName('Search it', 'search')).toBe('搜索');
  // A key without a text must not reach the screen, so the server's name stands in.
  expect(getLocalizedDisplayName('订单', 'no-such-key')).toBe('订单');
  expect(getLocalizedDisplayName('订单', undefined)).toBe('订单');
});
