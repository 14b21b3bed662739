import { expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import type { CartInfo } from '../records';

function serve(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  const payload = { userInfo: { pin: 'guide' }, currentCpin: 'c', salesScene: 'quickSales' } as const;
  app.dispatch({ type: 'Common/updateState', payload });
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  return { ...app, asked, cart: () => app.getState().ProductCartForQuick };
}
const params = { cartType: 13, userPin: 'c' };

test('goods and services stand by category, the goods first', async () => {
  const lineOf = (id: string, extInfo?: object | string) => ({
    productType: 1,
    product: { id, skuId: id, num: 1, extInfo: extInfo as string },
  });
  const cartInfos: Partial<CartInfo> = {
    productInfos: [
      lineOf('1', '{"attrCategory":"b"}'),
      lineOf('2', { attrCategory: 'a' }),
      lineOf('3', '{'),
      lineOf('4'),
    ],
    productAttrsMap: { a: '1 空调', b: '2 地暖' },
    serviceProductInfos: [
      { productCode: 'S1', category: 'a', quantity: 2, selectedFlag: true },
      { productCode: 'S2', categoryName: '2 地暖' },
    ],
  };
  const { dispatch, cart } = serve({});
  await dispatch({ type: 'ProductCartForQuick/SortCartInfos', cartInfos });
  expect(cart().unusableSortProductList.map(({ product, categoryName }) => [product?.id, categoryName])).toEqual([
    ['3', ''],
    ['4', ''],
    ['2', '1 空调'],
    ['service_S1_0', '1 空调'],
    ['1', '2 地暖'],
    ['service_S2_1', '2 地暖'],
  ]);
  expect(cart().unusableSortProductList[3]?.product).toMatchObject({ num: 2, checkType: 1, isServiceProduct: true });
});

test('goods go into the cart of quick sales without an order code, the wanted address goes before its own', async () => {
  const { dispatch, asked } = serve({
    'app.cart.quick.getAddCartItem': { data: { id: '7' } },
    'app.cart.quick.getCartInfo': { data: { id: '9', addressId: '1' } },
    'app.cart.address.queryAddress': { data: { addressList: [] } },
  });
  const callBack = vi.fn();
  await dispatch({ type: 'ProductCartForQuick/addCart', params: { ...params, skuItems: [] }, callBack });
  await dispatch({ type: 'ProductCartForQuick/getCartInfo', params, addressId: '2' });
  expect(callBack).toHaveBeenCalledExactlyOnceWith({ id: '7' });
  expect(asked('app.cart.quick.getAddCartItem')).toEqual([
    { cartType: '13', userPin: 'c', skuItems: [], shopLocationId: '---0' },
  ]);
  expect(asked('app.cart.address.queryAddress')).toEqual([{ pin: 'c', addressId: '2' }]);
});

test.each([{ success: true }, { success: false, message: '服务已下架' }])(
  'the cart loads again after a change of a service that answers %j',
  async (answer) => {
    const { dispatch, asked } = serve({
      'app.cart.quick.updateServiceProduct': answer,
      'app.cart.quick.getCartInfo': { data: { id: '9' } },
    });
    const change = { batchCode: '', productCode: 'S1', updateSceneEnum: 'select' } as const;
    await dispatch({ type: 'ProductCartForQuick/updateServiceProduct', params: change });
    await vi.waitFor(() => expect(asked('app.cart.quick.getCartInfo')).toEqual([{ cartType: '13', userPin: 'c' }]));
    expect(asked('app.cart.quick.updateServiceProduct')).toEqual([change]);
  },
);

test('a search for goods that fails tells its page', async () => {
  const { dispatch } = serve({ 'app.cart.quick.getProductSelectList': { success: false } });
  const callBack = vi.fn();
  const search = { type: 1, page: 1, size: 10 } as const;
  await dispatch({ type: 'ProductCartForQuick/getProductSelectList', params: search, callBack });
  expect(callBack).toHaveBeenCalledExactlyOnceWith(null);
});
