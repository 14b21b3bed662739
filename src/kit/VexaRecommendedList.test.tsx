/*
 * Checks the recommended list against a replaced native module, from the request to the text of a
 * product. Each test puts its own `VexaKitServices` into `NativeModules` before it renders, and
 * the hook after each test puts back the one kept at the start. Rendering is enough to set off the
 * first request, so the tests wait for its outcome before they look.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { NativeModules, Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import type { Ware } from './recommended/records';
import { VexaRecommendedList } from './VexaRecommendedList';

const browsers = NativeModules.VexaKitServices;
afterEach(() => {
  NativeModules.VexaKitServices = browsers;
});

/**
 * Leaving out `showRcm` still brings recommendations. The owner passes page 0 here, while the
 * requests are expected to carry page 1.
 */
const list = (rows: string[], showRcm?: boolean) => (
  <VexaRecommendedList
    data={rows}
    showRcm={showRcm}
    renderItem={(row) => <Text>{row}</Text>}
    function_id="recommend"
    requestParam={{ page: 0, source: 3 }}
  />
);

test('a page that failed is asked for again, and stays below other rows of the owner', async () => {
  const fetchWithoutHost = vi.fn();
  // Only the first call fails, so the products can come from nothing but the press on the failure
  // text.
  fetchWithoutHost.mockRejectedValueOnce(new Error('offline'));
  fetchWithoutHost.mockResolvedValue({ wareInfoList: [{ wname: '冰箱' }, { wname: '电视' }] });
  NativeModules.VexaKitServices = { fetchWithoutHost };
  const { rerender } = render(list(['订单已提交']));
  fireEvent.click(await screen.findByText('加载失败，点击重新加载'));
  await screen.findByText('电视');
  rerender(list(['已付款', '明天送达']));
  const texts = ['已付款', '明天送达', '冰箱', '电视'];
  // The pattern proves the order: the owner's new rows stand before the products that were loaded
  // under the old row. The `s` flag lets `.` match line breaks too.
  expect(document.body.textContent).toMatch(new RegExp(texts.join('.*'), 's'));
  expect(screen.queryByText('订单已提交')).toBeNull();
  const [first, second] = fetchWithoutHost.mock.calls;
  // Both calls ask for page 1, so a failed page doesn't move the count on.
  expect([first, second]).toEqual(Array(2).fill(['recommend', '{"page":1,"source":3}']));
});

test('asks for nothing where nothing is to be recommended', async () => {
  const fetchWithoutHost = vi.fn();
  NativeModules.VexaKitServices = { fetchWithoutHost };
  render(list(['订单已提交'], false));
  // Lets pending promise callbacks run first, so a request made just after rendering would be
  // counted too.
  await act(async () => {});
  expect([fetchWithoutHost.mock.calls.length, screen.queryByText('加载中')]).toEqual([0, null]);
});

/**
 * A neighbour for the product under test, as products stand in pairs.
 */
const pair: Ware = { wname: '另一件', presaleText: '预售' };
// Each case gives its name, the fields added to the product and the text expected after the
// product's name. Prices may be numbers or texts and show two decimals: '11.5' becomes ¥11.50.
test.each<[string, Ware, string]>([
  ['only that it is on presale', { presaleText: '预售中', vexaPrice: 9, popUnit: '促销' }, '预售中'],
  ['that it has no price', { popUnit: '促销' }, '暂无报价'],
  ['both prices', { vexaPrice: 12000, icon3Price: '11.5', priceIcon: '/a.svg', stagesKinds: 3 }, '¥12000.00¥11.50'],
  ['no second price without its label', { vexaPrice: 12, icon3Price: 11, popUnit: '促销' }, '¥12.00'],
  ['one kind of instalments', { vexaPrice: 12, stagesKinds: 1, stageDescription: '免息' }, '¥12.00/期免息'],
  ['several', { vexaPrice: 12, stagesKinds: '3', stageDescription: '免息' }, '¥12.00/期起免息'],
  ['no instalments without words', { vexaPrice: 12, stagesKinds: 3, popUnit: '促销' }, '¥12.00'],
  ['a promotion', { vexaPrice: 12, popUnit: '促销' }, '¥12.00促销'],
])('a product shows %s', async (_, ware, text) => {
  NativeModules.VexaKitServices = {
    fetchWithoutHost: async () => ({ wareInfoList: [{ wname: '冰箱', ...ware }, pair] }),
  };
  render(list([]));
  const name = await screen.findByText('冰箱');
  // The nearest button is the product's own area, and the exact comparison also catches text that
  // shouldn't be there.
  expect(name.closest('[role=button]')?.textContent).toBe(`冰箱${text}`);
});
