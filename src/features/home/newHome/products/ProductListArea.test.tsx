/*
 * Runs the product area on a fresh app with canned answers and checks what the cards show and
 * where a press leads, then the prompt for accounts without a store and the lines between tabs. A
 * fake router collects each pushed target in one array, which the tests read to see what was
 * opened.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { PERMISSION_BUTTONS } from '#/features/permissions/permissions';
import { OverlayHost } from '#/kit/Portal';
import { type Router, setActions } from '#/shell/Actions';
import { handleProductButtonClick } from './openProduct';
import { ProductListArea } from './ProductListArea';
import type { StrategyProduct } from './productService';
import { TabBar } from './TabBar';

let opened: Array<{ routeName: string; props?: object }>;
beforeEach(() => {
  // A new array for each test, so that targets pushed by one don't count in the next.
  opened = [];
  // Only the two methods given here exist on this router, hence the cast.
  setActions({ getCurrentRoutes: () => [], push: (target) => opened.push(target) } as Partial<Router> as Router);
});

/**
 * The user with a store is set before the render, so the area sees that store from its first
 * mount. The answer is marked as the last page, which leaves nothing more to load.
 */
function open(content: readonly StrategyProduct[]) {
  const app = freshApp({
    answers: {
      'app.product.strategy.hot.query': { data: { pageData: { content, last: true } } },
      'app.store.getDetail': { data: { id: 1, name: '滨江路店' } },
    },
  });
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', shopId: 1 } });
  letSell();
  render(
    <>
      <ProductListArea />
      <OverlayHost />
    </>,
  );
  return app;
}
/**
 * Waits for the card, as the products arrive after the first render. The pattern matches a part of
 * the button's name, which also holds the price.
 */
const card = (name: string) => screen.findByRole('button', { name: new RegExp(name) });

test('cards show what they offer, and only that', async () => {
  open([
    { skuId: '1', skuName: '洗衣机', vexaPrice: 2799, estimatedCommission: 12.5, buttonTypes: [1, 2] },
    { skuId: '2', skuName: '冰箱', vexaPrice: '', estimatedCommission: 0 },
  ]);
  expect((await card('洗衣机')).textContent).toBe('洗衣机￥2799.00预估佣金：￥12.50');
  expect((await card('冰箱')).textContent).toBe('冰箱--');
  expect(screen.getAllByRole('button', { name: '分享' }).length).toBe(1);
  // This product has no buttonTypes, so its card is disabled. The check has to come before the
  // share button is pressed, which adds the first target.
  fireEvent.click(await card('冰箱'));
  expect(opened).toEqual([]);
  fireEvent.click(screen.getByRole('button', { name: '分享' }));
  const uriParams = { channelCode: 'CT', channelToolCode: 'SELVO', skuId: '1', pageSourceId: 'SELVO' };
  await vi.waitFor(() => expect(opened.length).toBe(1));
  expect(opened).toMatchObject([
    { routeName: 'CommonMiniApp', props: { extras: { targetUuid: 'cps_ma_uuid', path: '/productDetail', uriParams } } },
  ]);
});

test('a product begins a normal sale of its own', async () => {
  const app = open([{ skuId: '1', skuName: '洗衣机', buttonTypes: [1] }]);
  // Sets another scene first; otherwise the empty salesScene expected below could be there without
  // the press having done anything.
  app.dispatch({ type: 'Common/setSalesScene', salesScene: 'contractSales' });
  fireEvent.click(await card('洗衣机'));
  await vi.waitFor(() => expect(opened.length).toBe(1));
  expect(app.getState().Common).toMatchObject({ businessType: 'normal', salesScene: '' });
});

// Only type 3 with the SwitchStore button is offered the way to another store. The other two rows
// change one of the two conditions each and get a plain confirmation that opens nothing.
test.each([
  [3, PERMISSION_BUTTONS.SwitchStore, '切换门店'],
  [3, PERMISSION_BUTTONS.SwitchVzStore, '确定'],
  [1, PERMISSION_BUTTONS.SwitchStore, '确定'],
])('without a store, an account of type %s with the button %s is offered: %s', async (accountType, menuCode, offer) => {
  const app = open([]);
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'p', accountType } });
  const general = { menuCode: 'm', moduleSource: 2, menuRouter: 'TYQXCDPZ', childMenuList: [{ menuCode }] };
  app.dispatch({ type: 'PowerInfo/updateState', payload: { powerInfoList: [{ moduleAppList: [general] }] as never } });
  // Not awaited, because the test itself has to press the button in the prompt that this call
  // brings up.
  void handleProductButtonClick({ skuId: '1' }, 'order');
  fireEvent.click(await screen.findByRole('button', { name: offer }));
  await vi.waitFor(() => expect(screen.queryByText('提示')).toBeNull());
  expect(opened.map(({ routeName }) => routeName)).toEqual(offer === '切换门店' ? ['SwitchStore'] : []);
});

// Four tabs have three gaps. An active c takes away the lines on both its sides and leaves 1, a at
// the edge takes only one and leaves 2, and the unknown x takes none.
test.each([
  ['c', 1],
  ['a', 2],
  ['x', 3],
])('with the tab %s active, %i lines part the others', (activeTab, lines) => {
  freshApp();
  render(
    <TabBar
      tabs={['a', 'b', 'c', 'd'].map((key) => ({ key, label: key }))}
      activeTab={activeTab}
      onChange={() => {}}
    />,
  );
  expect(screen.queryAllByTestId('divider').length).toBe(lines);
});
