/*
 * Renders the two card lists in a fresh application and checks what staff would see and set off.
 * The order cases compare the whole text of a card, so a label too many fails as well as one
 * missing. The share case goes through the real loading, with only the answer of the server
 * replaced.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pause } from '#/../tests/press';
import { wait } from '#/shell/clock';
import { OrderCardList } from './OrderCardList';
import { ProductCardList } from './ProductCardList';

const item = { skuId: 100, skuName: '冰箱', imgUrl: 'a.png' };

test.each([
  [{ customerOrderSubs: [item], totalItemCount: 3, orderPrice: 0 }, '陆沉 138¥0商品编码：100冰箱x3待支付'],
  [{ customerOrderSubs: [item, item], totalItemCount: 3 }, '陆沉 138--共 3 件待支付'],
  [{ customerOrderSubs: null, imagePrefix: null, orderPrice: null }, '陆沉 138--商品编码：待支付'],
])('an order shows what is known of it: %j', (order, text) => {
  freshApp();
  // The case comes last, so its nulls override what is known.
  const known = { orderId: '31', userName: '陆沉', userPhone: '138', orderStateStr: '待支付', ...order };
  const { container } = render(<OrderCardList orderList={[known as never]} onOrderPress={() => {}} />);
  expect(container.textContent).toBe(text);
});

test('a product is shared once for a burst of presses, and again after a failure', async () => {
  let isThere = false;
  const app = freshApp({
    answers: {
      'app.production.product.getSkuShareInfo': async () => {
        await wait(50);
        return isThere ? { data: { skuId: '100' } } : { success: false };
      },
    },
  });
  await app.dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 7 } } });
  const onShare = vi.fn();
  render(<ProductCardList productList={[item]} onProductPress={() => {}} onShare={onShare} />);
  // Two presses in a burst, then 300 ms: longer than the answer's 50 ms, but shorter than the 500
  // ms pause that follows a success.
  const press = async () => {
    fireEvent.click(screen.getByRole('button', { name: '分享 冰箱' }));
    await pause();
    fireEvent.click(screen.getByRole('button', { name: '分享 冰箱' }));
    await act(() => wait(300));
  };
  await press();
  expect(onShare).not.toHaveBeenCalled();
  // The failed burst started no pause, so this one gets through.
  isThere = true;
  await press();
  // Comparing the whole list of calls also proves that the second press of the burst shared
  // nothing.
  expect(onShare.mock.calls).toEqual([
    [
      expect.objectContaining({
        skuName: '冰箱',
        shareExt: expect.objectContaining({ wxParams: { skuId: '100', shopId: 7, showAppletCode: true, shareWay: 0 } }),
      }),
    ],
  ]);
});
