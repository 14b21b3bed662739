/*
 * Calls the gateway functions by name, as a client would, and checks that the figures and states
 * they give agree with each other. One test compares the stock list with the lots behind it, for
 * all three lists. The other takes a transfer from saving through a refused and an accepted
 * decision to the handing out of goods, and its steps build on one another.
 */
import { beforeEach, expect, it, test } from 'vitest';
import type { SaleableDetail, SaleableRow } from '#/features/approvals/stock/stockRecords';
import type { ProductDetail } from '#/features/product/detail/productRecords';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { barCodeOf, goodsBySku } from '../product/data/goods';

beforeEach(() => openStore());

const as = (pin: string) => ({ functionId: '', pin, tenant: 'F0', language: 'zh_CN' });

/**
 * An unknown function name gives undefined, and reading its data then throws, so a misspelt name
 * fails the test instead of passing quietly.
 */
async function ask<T>(functionId: string, params: object, pin = 'xu_nuo'): Promise<T> {
  const answer = await functions[functionId]?.(params, as(pin));
  return (answer as { data: T }).data;
}

test.each([1, 2, 3])('list %i counts what lies in the places of each product', async (sourceType) => {
  // With hasStock set, products with a count of 0 are left out, and there must still be enough to
  // fill the page of 40.
  const page = { shopId: 1001, sourceType, hasStock: 1, pageNum: 1, pageSize: 40 };
  const { list } = await ask<{ list: SaleableRow[] }>('app.stock.saleable.page', page);
  expect(list).toHaveLength(40);
  for (const { skuId, qtyAvailable } of list) {
    const goods = goodsBySku(skuId);
    for (const outSkuId of [skuId, goods ? barCodeOf(goods) : '']) {
      // Tag 1 asks for the lots in the store; any other tag gives samples or warehouse lots, so 4
      // serves both other lists. The page of 99 is meant to hold every lot, as the total covers
      // all pages and the sum only this one.
      const query = { whId: 1001, locTag: sourceType === 1 ? 1 : 4, outSkuId, pageNum: 1, pageSize: 99 };
      const detail = await ask<SaleableDetail>('app.stock.saleable.detail', query);
      const sum = detail.stockInfoList?.reduce((total, lot) => total + (lot.qtyAvailable ?? 0), 0);
      expect(sum).toBe(detail.totalQtyAvailable);
      // Compared for the product's own code only: a bar code may lead to several products, of
      // which the detail shows the first.
      if (outSkuId === skuId) expect(sum).toBe(qtyAvailable);
    }
    const product = await ask<ProductDetail>('app.production.product.queryBySkuId', { skuId, shopId: 1001 });
    // A product that the store list shows in stock mustn't appear as sold out on its own page.
    if (sourceType === 1 && product.marketable) expect(product.inventory).not.toBe(0);
  }
});

it('lets somebody else decide on a transfer, which then hands out its goods', async () => {
  // These names are English on purpose; the detail further down must give the company's own names
  // instead.
  const type = {
    transferType: 2,
    transferTypeName: 'Refill from supplier',
    supplierCode: 'S30010',
    supplierName: 'Qinlan',
  };
  const line = { outSkuId: '100200001', skuName: 'washer', applyQty: 1, qtyAvailable: 3, ...type };
  const save = (applyQty: number) =>
    functions['app.stkMove.saveStkMoveItems']?.(
      { whid: 1001, transferType: 2, stkMoveDetailInsDtsDTOList: [{ ...line, applyQty }] },
      as('xu_nuo'),
    );
  // The refused save must leave nothing behind, so that the next one is the move found at the top
  // of the list.
  expect(await save(0)).toMatchObject({ success: false, message: '请填写调拨数量：washer' });
  await save(1);
  // A function, because the status is read once before the decision and again after it.
  const list = async () =>
    (
      await ask<{ list: { moveNo: string; applyStatus: number }[] }>('app.stkMove.listData', {
        whId: 1001,
        pageNum: 1,
        pageSize: 10,
        applyStatus: null,
        moveNo: '',
      })
    ).list[0];
  const { moveNo = '' } = (await list()) ?? {};
  const detail = () => ask<object>('app.stkMove.detail', { moveNo, whId: 1001 });
  expect(await detail()).toMatchObject({
    applyStatus: 0,
    ladingCode: null,
    stkMoveDetailDtsDtoRsList: [
      { transferTypeName: '供应商补货', supplierName: '沁岚', skuName: goodsBySku('100200001')?.name },
    ],
  });
  // The flow's id is made of store and move number, in the same form as flowOfMove gives.
  const instanceId = `1001-${moveNo}`;
  const agree = (pin: string) =>
    functions['app.workFlow.flowPassOrReject']?.({ instanceId, comments: 'ok', opinion: 0 }, as(pin));
  // The one who applied may not decide, and the flow has to stay open after that attempt for the
  // next person to agree.
  expect(await agree('xu_nuo')).toMatchObject({ success: false });
  await agree('zhou_yuan');
  expect([await list(), await detail()]).toMatchObject([
    { moveNo, applyStatus: 1 },
    { ladingCode: expect.stringMatching(/\d/), approveRemark: 'ok' },
  ]);
});
