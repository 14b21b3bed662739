/*
 * Sells single pieces through the gateway's table of functions, as a staff member's requests
 * would. The first test follows one piece from its order through refusals and cancellation to its
 * next sale. The second carries a day from the checkout into an order and compares the quotation
 * with it.
 */
import { beforeEach, expect, it } from 'vitest';
import type { PieceOrderRequest, PieceTrade } from '#/features/checkout/pieces/pieceRecords';
import type { QuotationDetail } from '#/features/order/quotationRecords';
import type { ProductItem } from '#/features/product/search/searchRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { cancelQuotation } from '../order/data/orderQuotations';
import { placeOf } from '../product/data/goodsInStore';
import { piecesAt } from '../product/data/goodsPieces';
import { deliveryKindOf } from './data/settleGoods';

// Orders change stored state, so the store is opened again before each test.
beforeEach(() => openStore());

interface Reply<T> {
  success?: boolean;
  data?: T;
}
/**
 * `pin` is the staff member who asks; a customer's pin belongs in `params`. An id that isn't in
 * the table yields undefined, and the test then fails where it reads the reply.
 */
const ask = async <T>(functionId: string, params: object, pin = 'lin_xia') =>
  (await functions[functionId]?.(params, { functionId, pin, tenant: 'F0', language: 'zh_CN' })) as Reply<T>;

async function samples(): Promise<readonly ProductItem[]> {
  const search = { shopId: 1001, pageSize: 5000, sourceType: 3 };
  return (await ask<{ list: ProductItem[] }>('app.production.product.searchForPage', search)).data?.list ?? [];
}

it('sells a piece once, whoever asks, and again when its order comes to nothing', async () => {
  const { skuId, sampleCode } = (await samples()).find(({ marketable }) => marketable) ?? {};
  const order: Partial<PieceOrderRequest> = {
    shopId: 1001,
    pin: 'su_wan',
    skuId,
    prototypeCode: sampleCode,
    addressId: '70001',
    remarks: '请来电',
    defectiveCalendarReq: { settleSkuVos: [] },
  };
  // The customer goes into the order and the staff member into the request. Without `staff`, the
  // default of `ask` applies.
  const buy = (pin: string, staff?: string) =>
    ask<{ orderCode: string }>('app.cart.protTypeC.createProvisOrder', { ...order, pin }, staff);
  const isOnSale = async () => (await samples()).find((one) => one.sampleCode === sampleCode)?.marketable;

  const { orderCode } = (await buy('su_wan')).data ?? {};
  expect(orderCode).toMatch(/^BJ/);
  // The same customer asking again gets the order that exists, not a second one.
  expect((await buy('su_wan')).data).toEqual({ orderCode });
  expect((await buy('bai_yu', 'tang_li')).success).toBe(false);
  // Binding the sample to another customer is refused as well while the order stands.
  expect((await ask('app.maxel.bindSample', { sampleCode, whId: 1001, pin: 'bai_yu' })).success).toBe(false);
  expect(await isOnSale()).toBe(false);

  // Cancelling goes straight to the order module; the next lines show that the piece is free again
  // and that a new order gets its own code.
  cancelQuotation(orderCode);
  expect(await isOnSale()).toBe(true);
  expect((await buy('bai_yu', 'tang_li')).data?.orderCode).not.toBe(orderCode);
});

it('brings a dishwasher that is built already on the day of the checkout, not from the factory', async () => {
  // `deliveryKindOf` is asked without `isPiece` on purpose: that finds goods which would come from
  // the factory if new. As a piece, the same goods give 'L'.
  const { code: prototypeCode, goods } =
    piecesAt(placeOf({ shopId: 1001 })).find(
      (piece) => piece.isClearance && !piece.isSold && deliveryKindOf(piece.goods) === 'KivFD',
    ) ?? {};
  const sale = { shopId: 1001, pin: 'su_wan', skuId: goods?.skuId, prototypeCode, addressId: '70001' };
  const trade = (await ask<PieceTrade>('app.cart.protTypeC.getProtTypeTradeInfo', sale)).data;
  const day = trade?.selectedSettleCalendarVos?.find(({ pieceType }) => pieceType === 1);
  const settleSkuVos = [{ itemNum: goods?.skuId, settleShipmentType: 1 }];
  // The day that the checkout selected goes back unchanged, so the quotation's date can be
  // compared with it below.
  const defectiveCalendarReq = { settleSkuVos, largeAppliancesShipmentDate: day };
  const order = { ...sale, defectiveCalendarReq };
  const { data } = await ask<{ orderCode: string }>('app.cart.protTypeC.createProvisOrder', order);
  const quotation = (await ask<QuotationDetail>('app.ordering.provisionalOrder.getDetail', data ?? {})).data;
  expect(quotation).toMatchObject({
    kivFactoryFlag: false,
    provisionalOrderShipmentInfoDTOList: [{ shipmentType: 1, shipmentDateStr: day?.shipmentDate }],
  });
});
