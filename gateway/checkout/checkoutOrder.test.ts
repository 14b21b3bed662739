/*
 * Tests how orders are submitted, through the same table of functions that serves the gateway's
 * calls. Each test asks for a settlement first, submits it by its `settleId`, and then reads the
 * quotation kept for that settlement, since the answer does not show remarks or lines. The store
 * is opened anew before each test, so carts and quotations do not carry over.
 */
import { beforeEach, expect, it } from 'vitest';
import type { CreatedOrder, OrderRequest, Settlement } from '#/features/checkout/settlementRecords';
import { changeCart } from '../cart/data/carts';
import type { KeptLine } from '../cart/data/keptCart';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { quotationOfSettlement } from '../order/data/orderQuotations';
import type { Quotation } from '../order/data/orderRecords';
import { quotationRow } from '../order/orderQuotes';

// `void` matters here: Vitest would take a function returned from the hook for a cleanup and call
// it after the test.
beforeEach(() => void openStore());

/**
 * Fills in a customer, shop and type of settlement; `params` come last, so a test can replace any
 * of them. The one who asks is always lin_xia, whoever the customer is.
 */
async function ask(functionId: string, params: object, tenant = 'F0'): Promise<Answer> {
  const call = { functionId, pin: 'lin_xia', tenant, language: 'zh_CN' };
  return (await functions[functionId]?.(
    { userPin: 'lu_chen', settleType: 0, shopId: 1001, ...params },
    call,
  )) as Answer;
}

it('takes the newest remark for an order that is asked for again, until it is submitted', async () => {
  const [addressVO] = addressesOf('lu_chen');
  const { settleId } = (await ask('app.cart.settle.getOrderCheck', { addressVO })).data as Settlement;
  // Sends no address unless a test adds one; without it, a repeated order is not compared by
  // address.
  const order = (remarks: string, params: object = {}) =>
    ask('app.cart.settle.submitOrder', { settleId, remarks, invoiceDTO: {}, ...params });
  const { orderCode } = (await order('周六送货')).data as CreatedOrder;
  const kept = () => quotationOfSettlement(settleId)?.remark;
  expect(await order('周日送货', { addressId: addressVO?.addressId })).toMatchObject({ data: { orderCode } });
  expect(kept()).toBe('周日送货');
  // Another address is refused before the remark is touched, so 周一送货 must not show up below.
  expect(await order('周一送货', { addressId: 'elsewhere' })).toMatchObject({ success: false });
  // From here on the remark is fixed: 周二送货 is asked for, but 周日送货 stays.
  await ask('app.order.provisional.submit', { orderCode });
  await order('周二送货');
  expect(kept()).toBe('周日送货');
});

it("names a merchant's order after its goods, not after what lies in their box", async () => {
  const visit = { userPin: 'cen_yang', shopId: 1301, addressVO: addressesOf('cen_yang')[0] };
  const { settleId, popAppliancesMap } = (await ask('app.cart.settle.getOrderCheck', visit, 'T3')).data as Settlement;
  await ask('app.cart.settle.submitOrder', { ...visit, settleId, invoiceDTO: {} }, 'T3');
  const [seller] = Object.values(popAppliancesMap ?? {});
  const lines = quotationOfSettlement(settleId)?.lines;
  // The merchant's lines are found by shop name, as the quotation also holds lines of other
  // sellers.
  const ofMerchant = lines?.filter(({ merchant }) => merchant?.shopName === seller?.shopName);
  // `toEqual` checks the order too: the goods first, and no line for the contents of the box.
  expect(ofMerchant?.map(({ kind }) => kind)).toEqual(['goods', 'accessory', 'gift']);
});

it('has goods rebuilt and installed as it was chosen last; those from the factory are always installed', async () => {
  const [hood, dishwasher] = ['100200573', '100200516'];
  // Replaces whatever lies in the cart, so that the rows below are exactly these two, in this
  // order.
  changeCart({ userPin: 'lu_chen', cartType: 0 }, 1001, (cart) => {
    cart.lines = [hood, dishwasher].map((skuId): KeptLine => {
      return { id: skuId, itemType: 1, skuId, num: 1, isTicked: true, services: [] };
    });
  });
  const [addressVO] = addressesOf('lu_chen');
  const { settleId } = (await ask('app.cart.settle.getOrderCheck', { addressVO })).data as Settlement;
  // The first call creates the quotation; the second meets it and changes its marks. Each row
  // reads: product, rebuilt, installed.
  const marksWith = async (choice: Partial<OrderRequest>) => {
    await ask('app.cart.settle.submitOrder', { settleId, invoiceDTO: {}, ...choice });
    const { provisionalOrderSkuList } = quotationRow(quotationOfSettlement(settleId) as Quotation);
    return provisionalOrderSkuList?.map(({ skuId, jgFlag, installFlag }) => [skuId, jgFlag, installFlag]);
  };
  // The dishwasher is installed although the choice does not mention it.
  expect(await marksWith({ partialRemodelSkuIds: [hood], skuBasicSpecialMap: {} })).toEqual([
    [hood, 1, 0],
    [dishwasher, 0, 1],
  ]);
  // The new choice replaces the old one and is not added to it: the hood is no longer in the list
  // for rebuilding, so its mark goes back to 0.
  expect(await marksWith({ skuBasicSpecialMap: { [hood]: { installRequired: 1 } } })).toEqual([
    [hood, 0, 1],
    [dishwasher, 0, 1],
  ]);
});
