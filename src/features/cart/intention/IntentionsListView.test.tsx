/*
 * Plays one visit to the list in which the only product goes into the cart. The fake services
 * answer the search and the cart requests, the list is loaded into the store before the page is
 * rendered, and the test then ticks all goods and adds them.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import IntentionsListView from './IntentionsListView';

it('keeps the cart in reach once all goods lie in it', async () => {
  let quantity = 0;
  const { dispatch } = freshApp({
    answers: {
      'app.production.product.searchForPage': { data: { list: [{ skuId: 'A', marketable: true }] } },
      'app.cart.getQueryCartNum': () => ({ data: { quantity, cartId: '1' } }),
      'app.cart.getAddCartItem': () => {
        // The count changes only when goods are added, so the 1 awaited below needs a cart number
        // asked for afterwards.
        quantity = 1;
        return { data: { successSkuIds: ['A'] } };
      },
    },
  });
  playRouter('PersonalCenter', 'IntentionsListView');
  const intentionsListInfo = { 全部: [{ sku: 'A' }] };
  await dispatch({ type: 'Common/getIntentionsList', payload: { intentionsListInfo, all: '全部' } });
  dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide' }, currentCpin: 'su_wan' } });
  render(<IntentionsListView />);
  await press('全选');
  await press('加入购物车');
  await screen.findByText('购物车 1');
  expect(screen.getByText('清单中暂无商品')).toBeTruthy();
});
