/*
 * Checks the pieces that a quotation detail is put together from: flattening bundles into lines,
 * wording the delivery times, and the invoice part for two tenants. The first two are plain
 * functions called directly, while the invoice is rendered and compared by its whole text.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { QuotationDetail, QuotationShipment } from '../quotationRecords';
import { ProvisionalOrderInvoiceFloorByTenant } from './ProvisionalOrderInvoiceFloor';
import { pickProduct } from './pickProduct';
import { shipmentRows } from './shipmentRows';

// Each test starts from a fresh app with tenant F0; the invoice cases then set their own.
beforeEach(() => {
  freshApp();
  Global.identityInfo.currTenant = 'F0';
});

test('the lines of a bundle stand in its place', () => {
  const entry = (skuId: string) => ({ itemType: 0, provisionalOrderSkuDTOList: [{ skuId }] });
  // The bundle has a line of its own as well, which must not turn up since its children replace
  // it. The empty entry beside it must add nothing.
  const bundle = { ...entry('bundle'), itemType: 3, childProvisionalCartProductList: [entry('1'), entry('2')] };
  expect(pickProduct([bundle, {}, entry('3')]).map(({ skuId }) => skuId)).toEqual(['1', '2', '3']);
});

// In the third and fourth cases a date takes the place of the notice about a later appointment.
// The last shows that this notice needs shipmentType 2, not just calendarType 2.
test.each<[QuotationShipment, string[]]>([
  [{ shipmentType: 0, shipmentDateStr: '12-25', installDateStr: '12-26' }, ['中小件 12-25', '中小件安装 12-26']],
  [{ shipmentType: 1, calendarDescStr: '三天内' }, ['大件 三天内']],
  [{ shipmentType: 2, calendarType: 2 }, ['送货时间待预约']],
  [{ shipmentType: 2, calendarType: 2, shipmentDateStr: '12-25' }, ['自营大家电 12-25']],
  [{ shipmentType: 0, calendarType: 2 }, []],
])('the delivery %o reads %o', (shipment, texts) => {
  expect(shipmentRows(shipment).map(({ text }) => text)).toEqual(texts);
});

test.each<[string, Partial<QuotationDetail>, string]>([
  ['F0', { invoiceType: -1, taxPhone: '1' }, ''],
  ['F0', { invoiceType: 1, invoiceTitle: '1', invoiceContent: 0 }, '发票类型专用发票发票抬头公司发票内容商品明细'],
  ['T4', { invoiceType: -1, taxPhone: '5550 0000' }, '收据电话5550 0000'],
  ['T4', { invoiceType: 0 }, ''],
])('the invoice of tenant %s with %o reads "%s"', (tenant, order, text) => {
  // Set before rendering, because the text depends on the tenant at that moment.
  Global.identityInfo.currTenant = tenant;
  const { container } = render(<ProvisionalOrderInvoiceFloorByTenant provisionalOrderDetail={order} />);
  expect(container.textContent).toBe(text);
});
