/*
 * Checks how questions of the order list become queries, which approval a quotation waits for and
 * who gets to see the orders of the store. The state is global, so each test starts from a fresh
 * app with tenant F0, and a test that needs another tenant sets it before it builds a query.
 */
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { filterRecordOf, noChoices } from '../filter/choices';
import type { QuotationRow } from '../quotationRecords';
import { checkStoreOrderPermission } from './OrderListView';
import { isNarrowing, masterQuery, orderFilterOf, type Question, quotationQuery, storeQuery } from './queries';
import { approvalOf } from './quotationOperations';

const all: Question = { keyWord: '', filter: null, status: null };

beforeEach(() => {
  freshApp();
  Global.identityInfo.currTenant = 'F0';
});

// States come joined by commas and leave as numbers: '8,9,33' is split into [8, 9, 33], and '-100'
// keeps its sign. Null gives an empty list, which stands for all states.
test.each([
  [null, []],
  ['8,9,33', [8, 9, 33]],
  ['-100', [-100]],
])('master orders in the states %s', (status, orderStateList) => {
  expect(masterQuery({ ...all, status }, 2, 7)).toEqual({
    searchKeyWord: null,
    orderStateList,
    pageNum: 2,
    shopId: 7,
    pageSize: 10,
    queryScene: 1,
    superOrderTypeScene: 1,
  });
});

test.each([
  [null, [-1, 0, 1, 3, 4, 5]],
  [0, [0]],
])('quotations in state %s have no word and no filter', (status, orderState) => {
  // Word and phone are filled in on purpose: `toEqual` would fail if either got into the query.
  const question = { keyWord: '冰箱', filter: { customerPhone: '139' }, status };
  expect(quotationQuery(question, 1, 7)).toEqual({ shopId: 7, orderState, pageDTO: { pageNum: 1, pageSize: 10 } });
});

test('merchants are found by their name, among what the own store sold', () => {
  // With this tenant the trimmed word is sent twice, as search word and as name of the shop. A
  // word of blanks trims to nothing, so the name is left out.
  Global.identityInfo.currTenant = 'T3';
  const question = { ...all, keyWord: ' 冰箱 ' };
  expect(masterQuery(question, 1, 7)).toMatchObject({ searchKeyWord: '冰箱', venderShopName: '冰箱' });
  expect(storeQuery(question, 1)).not.toHaveProperty('venderShopName');
  expect(storeQuery(question, 1)).not.toHaveProperty('shopId');
  expect(masterQuery({ ...all, keyWord: '  ' }, 1, 7)).not.toHaveProperty('venderShopName');
});

test('what the filter leaves open is not asked for', () => {
  // The empty date becomes null and doesn't count as narrowing; `filterFlag` 1 does.
  const open = orderFilterOf({ ...filterRecordOf(noChoices), filterFlag: 1, deliveryDateStart: '' });
  expect(open).toMatchObject({ isCorporateOrder: 1, deliveryDateStart: null, orderPayTimeEnd: null });
  expect(open).not.toHaveProperty('orderTagCodes');
  expect(open).not.toHaveProperty('isFollowVisited');
  expect([isNarrowing(open), isNarrowing(orderFilterOf(filterRecordOf(noChoices)))]).toEqual([true, false]);
  // The string '0' is truthy, so this choice passes the condition before the spread. The number 0
  // would be dropped.
  const more = { isFollowVisited: '0', orderTagCodes: ['a'] } as const;
  expect(orderFilterOf({ ...filterRecordOf(noChoices), ...more })).toMatchObject(more);
});

const flow = { flowIdStr: '9', flowKey: 'key' };
// The first flow decides alone: its type 2 is none that is waited for, so the type 3 behind it
// isn't looked at. With an empty list of flows the discounts are searched, where the entry without
// a `processId` is skipped and '5' is found.
test.each<[string, Partial<QuotationRow>, object | undefined]>([
  ['a flow', { flowInfoList: [{ ...flow, flowType: 3 }] }, { instanceId: '9', flowKey: 'key' }],
  [
    'only the first flow',
    {
      flowInfoList: [
        { ...flow, flowType: 2 },
        { ...flow, flowType: 3 },
      ],
    },
    undefined,
  ],
  ['no instance', { flowInfoList: [{ flowType: 0 }] }, undefined],
  [
    'a discount',
    { flowInfoList: [], provisionalOrderPromotionInfoDTOList: [{}, { processId: '5', promotionType: 0 }] },
    { instanceId: '5', routeName: 'ApprovalStraightDown' },
  ],
  [
    'a rebate',
    { provisionalOrderRecouponActivityDTOList: [{ processId: '6' }] },
    { instanceId: '6', routeName: 'ApprovalFullReturn' },
  ],
  ['none', {}, undefined],
])('a quotation waits for %s', (_, row, approval) => {
  expect(approvalOf({ orderCode: '1', orderState: 0, userPin: 'c', ...row })).toEqual(approval);
});

const menu = (productAppCode: string, ...codes: string[]) => ({
  id: '1',
  powerId: '1',
  menuRouter: 'OrderList',
  productAppCode,
  childMenuList: codes.map((menuCode) => ({ menuCode })),
});
// The menu code counts only under the app that is the current one, here P1. The same code under P2
// grants nothing.
test.each([
  [[menu('P1', 'other', 'oIgDlb')], true],
  [[menu('P1', 'other')], false],
  [[menu('P2', 'oIgDlb')], false],
  [[], false],
])('the orders of the store show to whom they are granted (%#)', (totalModuleApps, isGranted) => {
  Object.assign(Global.identityInfo, { currTenant: 'T1', currCode: 'P1' });
  expect(checkStoreOrderPermission({ totalModuleApps } as never)).toBe(isGranted);
});
