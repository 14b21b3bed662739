/*
 * Turns a checkout settlement into the quotation that an order is made from, without code, state
 * and creation time, which the caller has to add. `quotationOf` gathers the lines, the amounts
 * taken off, the delivery days and whatever has to be held, for the store's own goods and for
 * those of merchants in `popAppliancesMap`. Amounts can arrive as text, numbers or nothing, so
 * they pass through `sum` before they are compared or kept. Nothing is stored here.
 */
import type { CartLine } from '#/features/cart/records';
import { isDeliveryDeposit } from '#/features/cart/settle/orderTypes';
import type { DeliverySku } from '#/features/checkout/deliveryRecords';
import type { OrderRequest, Settlement } from '#/features/checkout/records';
import { addressOf } from '../data/customerAddresses';
import { DELIVERY } from '../data/goodsInStore';
import type { QuotationNotes } from '../data/orderQuotations';
import { type Holding, PAY_LIMIT, type Quotation, type SoldLine } from '../data/orderRecords';
import { skusIn } from './settleDelivery';
import { isSubsidised } from './settlement';
import { cents } from './settleSums';
import { subsidyIn } from './settleTradeIn';

const isPickedUp = ({ shipmentSelect }: DeliverySku) => shipmentSelect === DELIVERY.pickUp;

/**
 * Without a uuid of its own a line goes by its SKU, and a missing number counts as 1. Any
 * `skuType` other than zero or empty makes it a gift.
 */
const goodsLine = (sku: DeliverySku, merchant?: SoldLine['merchant']): SoldLine => ({
  uuid: sku.skuUuid ?? sku.skuId,
  skuId: sku.skuId,
  name: sku.name ?? '',
  picture: sku.imgUrl ?? '',
  price: Number(sku.showPrice ?? 0),
  num: sku.num ?? 1,
  kind: sku.skuType ? 'gift' : 'goods',
  isPickedUp: isPickedUp(sku),
  ...(merchant && { merchant }),
});

function servicesIn(lines: readonly CartLine[] | null | undefined): SoldLine[] {
  return (lines ?? []).flatMap(({ product, suit, vsSuit, manSuit }) => {
    // This kind of line only wraps others, so they go through the same function again.
    if (manSuit) return servicesIn(manSuit.productInfoVOList);
    const set = suit ?? vsSuit;
    const services = (product ? [product] : (set?.productSets ?? [])).flatMap((one) => one.serviceSkuList ?? []);
    // The number is per set: 2 of a service in a set bought 3 times makes 6. A product outside a
    // set is multiplied by 1.
    return services.map(({ id, skuId, name, price, num }) => ({
      uuid: String(id),
      skuId: String(skuId),
      name: name ?? '',
      picture: '',
      price: Number(price),
      num: (num ?? 1) * (set?.num ?? 1),
      kind: 'service' as const,
      isPickedUp: false,
    }));
  });
}

/**
 * The merchants' part is split off, so that their goods are read seller by seller and carry the
 * merchant's name.
 */
function linesOf({ popAppliancesMap, ...own }: Settlement): SoldLine[] {
  const ofMerchants = Object.values(popAppliancesMap ?? {}).flatMap((seller) => {
    const merchant = { shopId: String(seller.shopId), shopName: seller.shopName ?? '' };
    return [...skusIn(seller)].map((sku) => goodsLine(sku, merchant));
  });
  const services = servicesIn(own.cartVO?.productInfos as readonly CartLine[] | undefined);
  // Own goods, then services, then merchants' goods. The sort below is stable and only moves gifts
  // to the end, so gift, goods, service becomes goods, service, gift.
  const lines = [...[...skusIn(own)].map((sku) => goodsLine(sku)), ...services, ...ofMerchants];
  // A sale is named after its first line.
  return lines.toSorted((a, b) => Number(a.kind === 'gift') - Number(b.kind === 'gift'));
}

const isChosen = ({ selected }: { selected?: boolean }) => selected === true;

/** What an order takes for good: pieces, coupons, and what was paid ahead. */
function holdingOf(settlement: Settlement, shopId: number): Holding {
  // Only pieces picked up carry a `storeId`; the others are held without one.
  const goods = [...skusIn(settlement)].map((sku) => ({
    skuId: sku.skuId,
    num: sku.num ?? 1,
    ...(isPickedUp(sku) && { storeId: shopId }),
  }));
  // A deposit that is not used, or has no amount, fails the test for more than 0 and is not held.
  // Trade-ins count goods, not activities: one SKU with two chosen activities counts once.
  return {
    goods,
    coupons: (settlement.availableCouponVOs ?? []).filter(isChosen).map(({ id }) => String(id)),
    deposits: (settlement.availableDailyDepositVos ?? [])
      .map(({ depositNum, currentUseAmount }) => ({ depositNum, amount: Number(currentUseAmount) }))
      .filter(({ amount }) => amount > 0),
    tradeIns: (settlement.tradeInInfoVo?.tradeInActivitySkuVoList ?? []).filter(({ tradeInActivityVoList }) =>
      tradeInActivityVoList?.some(isChosen),
    ).length,
  };
}

function returnsOf(settlement: Settlement): Quotation['returns'] {
  const { reAvailableCouponActivityVOs: packages, danFanReAvailableCouponActivityVOs: singles } = settlement;
  // Only chosen activities count, from both lists alike.
  const batches = [...(packages ?? []), ...(singles ?? [])].flatMap(({ selected, batchInfoList }) =>
    selected ? (batchInfoList ?? []) : [],
  );
  // One entry for each coupon: a batch with discount 50, quota 300 and num 2 gives two entries of
  // worth 50 and quota 300.
  return batches.flatMap(({ discount, quota, num = 1 }) =>
    Array.from({ length: num }, () => ({ worth: Number(discount), quota: Number(quota) })),
  );
}

function limitOf(settlement: Settlement): Quotation['limit'] {
  // The subsidy goes first: a subsidised order gets this limit even if its goods are numbered and
  // picked up.
  if (isSubsidised(settlement)) return PAY_LIMIT.subsidy;
  const hasNumbers = Object.values(settlement.skuBasicSpecialMap ?? {}).some(({ serialized }) => serialized === '1');
  // Numbered goods are fetched from the stock room first.
  const isFetched = settlement.shipmentTypeSet?.every((way) => way === DELIVERY.pickUp) ?? false;
  // One way other than pick-up is enough to lift the limit, and so is a missing set of ways.
  return hasNumbers && isFetched ? PAY_LIMIT.picking : undefined;
}

/**
 * Adds first and rounds once at the end. Null and undefined count as 0: '12.5', null and 3 make
 * 15.5.
 */
const sum = (...amounts: unknown[]) => cents(amounts.reduce<number>((all, amount) => all + Number(amount ?? 0), 0));

/** What staff add to an order at the checkout. */
export const notesOf = ({
  remarks,
  invoiceDTO,
  recycleFlag,
  isCorporateTransfer,
  externalOrderCode,
}: Partial<OrderRequest>): QuotationNotes => ({
  remark: remarks,
  invoice: invoiceDTO,
  takesOldGoods: recycleFlag === 1,
  isTransfer: isCorporateTransfer,
  externalCode: externalOrderCode,
});

/** What staff may take off without asking. */
const OWN_SHARE = 0.1;

/**
 * What the caller has to know about the visit; it goes into the quotation unchanged.
 */
type Visit = Pick<Quotation, 'tenant' | 'shopId' | 'bStoreId' | 'staffPin' | 'userPin' | 'settleType'>;

/** The quotation that a settlement becomes. */
export function quotationOf(settlement: Settlement, visit: Visit): Omit<Quotation, 'code' | 'state' | 'createTime'> {
  const sellers = [settlement, ...Object.values(settlement.popAppliancesMap ?? {})];
  const days = sellers.flatMap(({ selectedSettleCalendarVOs }) => selectedSettleCalendarVOs ?? []);
  // The earliest day of all sellers becomes the day of the order. Dates are compared as text; a
  // missing one turns into 'undefined' and sorts behind the digits. `days` itself keeps the order
  // of the sellers.
  const [first] = days.toSorted((a, b) => (String(a.shipmentDate) < String(b.shipmentDate) ? -1 : 1));
  // Whoever has paid a deposit is called when the goods are there, even if they fetch them.
  const hasAddress =
    settlement.shipmentTypeSet?.includes(DELIVERY.home) || isDeliveryDeposit.includes(visit.settleType);
  const { addressId } = settlement.addressVO ?? {};
  // Capped at what is left to pay, so that `toPay` cannot fall below zero: with 400 to pay and a
  // subsidy of 500, 400 is taken off. The same capped amount goes into `off.promotion`, which
  // keeps both in step.
  const subsidy = Math.min(Number(settlement.totalPayPrice), subsidyIn(settlement));
  // Exactly a tenth still passes: on a total of 1000, 100 off needs no approval and 100.01 does.
  const needsApproval = sum(settlement.shopDirectCouponPrice) > sum(settlement.totalPrice) * OWN_SHARE;
  // `addressId` is kept in any case, the address itself only where one is needed.
  return {
    ...visit,
    approval: needsApproval ? 'discount' : undefined,
    settleId: settlement.settleId,
    addressId,
    lines: linesOf(settlement),
    total: sum(settlement.totalPrice),
    off: {
      promotion: sum(settlement.totalPromotionPrice, settlement.shopDirectCouponPrice, subsidy),
      coupon: sum(...(settlement.availableCouponVOs ?? []).filter(isChosen).map((one) => one.currentUseDiscount)),
      store: sum(settlement.totalStoreExclusiveDiscount),
      partner: sum(settlement.totalVariousMatesDiscount),
      deposit: sum(settlement.totalDailyDepositPrice),
    },
    freight: sum(settlement.totalFreight),
    toPay: sum(settlement.totalPayPrice, -subsidy),
    thirdPayDiscount: sum(settlement.thirdPayDiscount),
    returns: returnsOf(settlement),
    limit: limitOf(settlement),
    ...(hasAddress && { address: addressOf(visit.userPin, addressId) }),
    day: first?.shipmentDate,
    time: first?.shipmentTime,
    days,
    held: holdingOf(settlement, visit.shopId),
  };
}
