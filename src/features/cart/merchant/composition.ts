/*
 * Decides from a record of an order, quotation or settlement whose goods it holds. The signs are
 * tried from the most direct to the least: order types, a named composition, flags, the goods
 * grouped by merchant, and at last the single lines. A sign that is missing or unreadable passes
 * the question on, and UNKNOWN is left when there are no lines either. The order of these steps is
 * the rule itself, since one record may carry signs that contradict each other.
 */
import { isRecord } from '#/shell/utils/records';
import { filled, present } from './ids';
import type { OrderLine, SettleVO } from './merchantRecords';
import { isPopOrderLine, isPopOrderType, isSelfOrderLine, POP_ORDER_TYPE } from './orderTypes';
import { isPopSku } from './sellers';
import { normalizeSettleMerchantGroups, unwrapSettleResponseData } from './settleGroups';

/** Whose goods an order or settlement holds: the store's own, merchants', or both. */
export type Composition = 'SELF' | 'POP' | 'MIXED' | 'UNKNOWN';

/**
 * Numeric codes stand beside the words because a value is turned into upper-case text before it is
 * looked up: 2 and "2" both give POP, "vexa_pop" gives MIXED.
 */
const names: Partial<Record<string, Composition>> = {
  1: 'SELF',
  SELF: 'SELF',
  VEXA: 'SELF',
  SELF_OPERATED: 'SELF',
  2: 'POP',
  POP: 'POP',
  PURE_POP: 'POP',
  3: 'MIXED',
  MIXED: 'MIXED',
  SELF_POP: 'MIXED',
  VEXA_POP: 'MIXED',
};

type Text = string | number | null;
type Lines = readonly OrderLine[] | null;

/** Everything by which orders and settlements tell whose goods they hold. */
export interface Composed extends SettleVO {
  popOrderType?: Text;
  orderType?: Text;
  orderComposition?: Text;
  compositionType?: Text;
  skuComposition?: Text;
  settleOrderComposition?: Text;
  popOrder?: boolean;
  isPopOrder?: boolean;
  popFlag?: Text | boolean;
  skuList?: Lines;
  productList?: Lines;
  customerOrderSubs?: Lines;
  provisionalOrderSkuList?: Lines;
  orderSkuList?: Lines;
  provisionalOrderSkuDTOList?: Lines;
  provisionalOrderShipmentInfoDTOList?: ReadonlyArray<{ provisionalOrderSkuDTOList?: Lines }> | null;
}

/**
 * Without merchants' goods the answer is SELF, even if nothing was found to be the store's own.
 */
function compositionOf(hasPop: boolean, hasOwn: boolean): Composition {
  if (hasPop) return hasOwn ? 'MIXED' : 'POP';
  return 'SELF';
}

/** The lines of a quotation, which keeps them by delivery. */
const flattenProvisionalSkus = (record: Composed): readonly OrderLine[] => [
  ...(record.provisionalOrderSkuDTOList ?? []),
  ...(record.provisionalOrderShipmentInfoDTOList ?? []).flatMap((part) => part.provisionalOrderSkuDTOList ?? []),
];

/**
 * One line with a skuType is enough to judge all lines by it, and lines without one then count as
 * the store's own: types "1" and none give MIXED. A type of 0 counts as given. Only if no line has
 * a type do the order types of the lines decide.
 */
function byLines(lines: readonly OrderLine[]): Composition {
  if (!lines.length) return 'UNKNOWN';
  const hasType = lines.some(({ skuType }) => skuType !== null && skuType !== undefined && skuType !== '');
  return hasType
    ? compositionOf(lines.some(isPopSku), !lines.every(isPopSku))
    : compositionOf(lines.some(isPopOrderLine), lines.some(isSelfOrderLine));
}

/** The first field that tells it decides. */
export function getOrderComposition(source?: Composed | null): Composition {
  const record = unwrapSettleResponseData(source) ?? {};
  // Number lets the text "3" count like 3. This comes before orderType is read, so popOrderType
  // "3" with orderType 1 is MIXED.
  if (Number(record.popOrderType) === POP_ORDER_TYPE.mixed) return 'MIXED';
  if (isPopOrderType(record)) return 'POP';
  // Any order type left at this point means the store's own goods, 0 included; a composition named
  // beside it is not read.
  if (present<unknown>(record.orderType) !== undefined && record.orderType !== '') return 'SELF';
  const name = filled(
    record.orderComposition,
    record.compositionType,
    record.skuComposition,
    record.settleOrderComposition,
  );
  // A name that is not in the table ends nothing; the flags below are asked next.
  const named = names[String(name ?? '').toUpperCase()];
  if (named) return named;
  if (record.popOrder === true || record.isPopOrder === true || Number(record.popFlag) === 1) return 'POP';
  if (isRecord(record.popAppliancesMap) && Object.keys(record.popAppliancesMap).length) {
    const groups = normalizeSettleMerchantGroups(record);
    // Groups without a merchant settle nothing, and the sku records are tried next.
    if (groups.some((group) => group.isPop)) return compositionOf(true, !groups.every((group) => group.isPop));
  }
  const skus = Object.values(record.skuInfoMap ?? {});
  if (skus.length) return compositionOf(skus.some(isPopSku), !skus.every(isPopSku));
  // The first list that is there is taken, even an empty one. If it is empty the quotation's lines
  // are read instead, and those being empty too gives UNKNOWN.
  const lines = present<Lines | undefined>(
    record.skuList,
    record.productList,
    record.customerOrderSubs,
    record.provisionalOrderSkuList,
    record.orderSkuList,
  );
  return byLines(lines?.length ? lines : flattenProvisionalSkus(record));
}

/** Merchants' goods are not paid with what the customer has in the store's own wallet. */
export function shouldDisableVirtualAsset(order?: Composition | string | Composed | null): boolean {
  // A text is looked up as a name and a record is examined. A text that is no known name,
  // "UNKNOWN" among them, disables nothing.
  const composition = typeof order === 'string' ? names[order.toUpperCase()] : getOrderComposition(order);
  return composition === 'POP' || composition === 'MIXED';
}
