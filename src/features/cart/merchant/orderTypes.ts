import type { MerchantOrder, OrderLine } from './merchantRecords';
import { isPopSku } from './sellers';

/** Whose goods an order holds. */
export const POP_ORDER_TYPE = { self: 1, pop: 2, mixed: 3 } as const;

export const isPopOrderType = (order?: { popOrderType?: unknown } | null): boolean =>
  Number(order?.popOrderType) === POP_ORDER_TYPE.pop;

export const isPopOrderLine = (line?: OrderLine | null): boolean => isPopSku(line);
export const isSelfOrderLine = (line?: OrderLine | null): boolean => !!line && !isPopSku(line);

export const getOrderListSubs = (row: MerchantOrder): readonly OrderLine[] =>
  row.customerOrderSubs ?? row.orderSkuList ?? [];

/** Whether an order holds goods of merchants beside the store's own. */
export function isMixedListOrder(row: MerchantOrder): boolean {
  const lines = getOrderListSubs(row);
  return (
    Number(row.popOrderType) === POP_ORDER_TYPE.mixed || (lines.some(isPopOrderLine) && lines.some(isSelfOrderLine))
  );
}

/** A submitted order with nothing to pay. */
export const isZeroAmountOrder = (order?: { zeroPriceFlag?: unknown } | null): boolean =>
  order?.zeroPriceFlag === true || Number(order?.zeroPriceFlag) === 1;
