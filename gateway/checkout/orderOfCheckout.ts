/*
 * Turns a settled checkout into the content of a quotation: its lines, sums, promised coupons, pay
 * limit and what it holds for the customer. `quotationOf` leads and asks one helper for each part;
 * code, state and creation time are left to its caller. Lines come from two places, the
 * settlement's skus and the cart's products, and are joined by uuid. `notesOf` stands apart: it
 * works on the order request and on lines that are built already.
 */
import type { CartLine, CartProduct } from '#/features/cart/cartRecords';
import { deliveryDepositTypes } from '#/features/cart/settle/orderTypes';
import type { DeliverySku } from '#/features/checkout/deliveryRecords';
import type { OrderRequest, Settlement } from '#/features/checkout/settlementRecords';
import { remarkOn } from '../comfort/data/contracts';
import { cents } from '../core/amounts';
import { addressOf } from '../customer/data/customerAddresses';
import { depositByTrialCode } from '../deposit/data/deliveryDeposits';
import { kindOfLine } from '../order/data/orderDeliveries';
import type { QuotationNotes } from '../order/data/orderQuotations';
import { type Holding, PAY_LIMIT, type Quotation, type SoldLine } from '../order/data/orderRecords';
import { DELIVERY } from '../product/data/goodsInStore';
import { skusIn } from './settleDelivery';
import { isSubsidised } from './settlement';
import { subsidyIn } from './settleTradeIn';

const isPickedUp = ({ shipmentSelect }: DeliverySku) => shipmentSelect === DELIVERY.pickUp;

/**
 * A sku without a uuid goes by its sku id, and one without a number counts as a single piece. Any
 * `skuType` that isn't empty or zero makes the line a gift.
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

/** Goods of the cart, and how many sets of them. */
const productsIn = (lines: readonly CartLine[] | null | undefined): Array<{ product: CartProduct; sets: number }> =>
  (lines ?? []).flatMap(({ product, suit, vsSuit, manSuit }) => {
    // A `manSuit` wraps cart lines of its own, which may be suits again, so the same function
    // opens them.
    if (manSuit) return productsIn(manSuit.productInfoVOList);
    const set = suit ?? vsSuit;
    // Each product of a suit carries the suit's number: a suit taken twice gives its products
    // `sets` 2. A product without a suit gets 1.
    return (product ? [product] : (set?.productSets ?? [])).map((one) => ({ product: one, sets: set?.num ?? 1 }));
  });

const ATTACHMENT = 1;

/** Services that were chosen for goods, and what lies in their box. */
function extrasOf({ product, sets }: ReturnType<typeof productsIn>[number], goods?: SoldLine): SoldLine[] {
  // If no line was found for the product, its extras name no merchant and its accessories count as
  // brought home.
  const { isPickedUp = false, merchant } = goods ?? {};
  const common = { picture: '', goodsUuid: product.skuUuid, ...(merchant && { merchant }) };
  // A service's number is meant for one set: 2 of it in a suit taken 3 times make 6.
  const services = (product.serviceSkuList ?? []).map(({ id, skuId, name, price, num }) => ({
    ...common,
    uuid: String(id),
    skuId: String(skuId),
    name: name ?? '',
    price: Number(price),
    num: (num ?? 1) * sets,
    kind: 'service' as const,
    isPickedUp: false,
  }));
  const attachments = (product.giftList ?? []).filter(({ type }) => type === ATTACHMENT);
  // The uuid joins the product's line and the accessory's sku, so the same accessory under two
  // products stays two lines. Accessories cost nothing and travel the way their goods do.
  const accessories = attachments.map(({ skuId, name, num }) => ({
    ...common,
    uuid: `${product.skuUuid}${skuId}`,
    skuId,
    name: name ?? '',
    price: 0,
    num,
    kind: 'accessory' as const,
    isPickedUp,
  }));
  return [...services, ...accessories];
}

/**
 * The merchants' map is split off first, because their goods need the shop's id and name on each
 * line while the store's own carry none.
 */
function linesOf({ popAppliancesMap, ...own }: Settlement): SoldLine[] {
  const ofMerchants = Object.values(popAppliancesMap ?? {}).flatMap((seller) => {
    const merchant = { shopId: String(seller.shopId), shopName: seller.shopName ?? '' };
    return [...skusIn(seller)].map((sku) => goodsLine(sku, merchant));
  });
  const products = productsIn(own.cartVO?.productInfos as readonly CartLine[] | undefined);
  // Finds the product that brings a gift by the gift's sku id. If several bring the same one, the
  // first in the cart gets it; if none does, the result is undefined.
  const goodsWith = ({ skuId }: SoldLine) =>
    products.find(({ product: { giftList, selectedNewManGiftList } }) =>
      [...(giftList ?? []), ...(selectedNewManGiftList ?? [])].some((gift) => gift.skuId === skuId),
    )?.product.skuUuid;
  const goods = [...skusIn(own)].map((sku) => goodsLine(sku));
  // The match needs the cart's `skuUuid` to equal the line's uuid. Merchants' lines are searched
  // too, so that extras inherit their merchant.
  const extras = products.flatMap((one) =>
    extrasOf(
      one,
      [...goods, ...ofMerchants].find(({ uuid }) => uuid === one.product.skuUuid),
    ),
  );
  // Services and accessories already know their goods from `extrasOf`; gifts learn theirs here.
  const lines = [...goods, ...ofMerchants, ...extras].map((line) =>
    line.kind === 'gift' ? { ...line, goodsUuid: goodsWith(line) } : line,
  );
  // A sale is named after its first line.
  return lines.toSorted((a, b) => Number(a.kind === 'gift') - Number(b.kind === 'gift'));
}

/**
 * A missing flag counts as not chosen.
 */
const isChosen = ({ selected }: { selected?: boolean }) => selected === true;

/** What an order takes for good: pieces, coupons, and what was paid ahead. */
function holdingOf(settlement: Settlement, shopId: number): Holding {
  // `storeId` is set just for goods that are picked up, which ties those pieces to this shop.
  const goods = [...skusIn(settlement)].map((sku) => ({
    skuId: sku.skuId,
    num: sku.num ?? 1,
    ...(isPickedUp(sku) && { storeId: shopId }),
  }));
  // Coupons, deposits and trade-ins have the shape that `spend` and `giveBack` take. Deposits of
  // which nothing is used drop out. Trade-ins count skus, not activities: one sku with two chosen
  // activities is one.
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
  const batches = [...(packages ?? []), ...(singles ?? [])].flatMap(({ selected, batchInfoList }) =>
    selected ? (batchInfoList ?? []) : [],
  );
  // Each coupon gets an entry of its own, since `giveReturns` numbers them by position: a batch
  // with `num` 3 gives three entries, and one without a number gives one.
  return batches.flatMap(({ discount, quota, num = 1 }) =>
    Array.from({ length: num }, () => ({ worth: Number(discount), quota: Number(quota) })),
  );
}

function limitOf(settlement: Settlement): Quotation['limit'] {
  // The order of the checks decides: a subsidised sale gets the subsidy's limit even if its
  // numbered goods are picked up.
  if (isSubsidised(settlement)) return PAY_LIMIT.subsidy;
  const hasNumbers = Object.values(settlement.skuBasicSpecialMap ?? {}).some(({ serialized }) => serialized === '1');
  // Numbered goods are fetched from the stock room first.
  const isFetched = settlement.shipmentTypeSet?.every((way) => way === DELIVERY.pickUp) ?? false;
  // One way other than pick-up rules this limit out, and so does a missing set of ways. Undefined
  // means that neither special limit applies.
  return hasNumbers && isFetched ? PAY_LIMIT.picking : undefined;
}

/**
 * Missing amounts count as 0 and text is read as a number, so callers can pass the settlement's
 * fields as they are. `cents` is applied once, to the total.
 */
const sum = (...amounts: unknown[]) => cents(amounts.reduce<number>((all, amount) => all + Number(amount ?? 0), 0));

/** What staff add to an order at the checkout. Without a remark of theirs, that of its deposit or contract counts. */
export const notesOf = (
  {
    remarks,
    invoiceDTO,
    recycleFlag,
    isCorporateTransfer,
    externalOrderCode,
    trialOrderCode,
    partialRemodelSkuIds,
    skuBasicSpecialMap: toInstall,
  }: Partial<OrderRequest>,
  lines: readonly SoldLine[],
): QuotationNotes => ({
  lines: lines.map((line) => ({
    ...line,
    isRebuilt: partialRemodelSkuIds?.includes(line.skuId),
    // Nobody is asked about what comes from the factory.
    isInstallWaived: Boolean(toInstall && !toInstall[line.skuId] && kindOfLine(line) !== 'KivFD'),
  })),
  remark: remarks || depositByTrialCode(trialOrderCode)?.remark || remarkOn(externalOrderCode),
  invoice: invoiceDTO,
  takesOldGoods: recycleFlag === 1,
  isTransfer: isCorporateTransfer,
  externalCode: externalOrderCode,
});

/** What staff may take off without asking. */
const OWN_SHARE = 0.1;

type Visit = Pick<Quotation, 'tenant' | 'shopId' | 'bStoreId' | 'staffPin' | 'userPin' | 'settleType'>;

/** The quotation that a settlement becomes. */
export function quotationOf(settlement: Settlement, visit: Visit): Omit<Quotation, 'code' | 'state' | 'createTime'> {
  const sellers = [settlement, ...Object.values(settlement.popAppliancesMap ?? {})];
  const days = sellers.flatMap(({ selectedSettleCalendarVOs }) => selectedSettleCalendarVOs ?? []);
  // The earliest day of the store and all merchants gives the quotation its `day` and `time`.
  // Dates are compared as text, which follows the calendar only if they run from year to day with
  // leading zeros.
  const [first] = days.toSorted((a, b) => (String(a.shipmentDate) < String(b.shipmentDate) ? -1 : 1));
  // Whoever has paid a deposit is called when the goods are there, even if they fetch them.
  const hasAddress =
    settlement.shipmentTypeSet?.includes(DELIVERY.home) || deliveryDepositTypes.includes(visit.settleType);
  const { addressId } = settlement.addressVO ?? {};
  // The subsidy can't exceed what is left to pay: 500 on 300 counts as 300, and `toPay` becomes 0.
  // The capped value also goes into `off.promotion`, so both sums agree.
  const subsidy = Math.min(Number(settlement.totalPayPrice), subsidyIn(settlement));
  const dropPrice = sum(settlement.shopDirectCouponPrice);
  // Just a tenth still passes: on goods for 4000, taking off 400 needs no approval, 401 does.
  const needsApproval = dropPrice > sum(settlement.totalPrice) * OWN_SHARE;
  // `off.promotion` already contains `dropPrice` and the subsidy; `dropPrice` is listed again on
  // its own, so don't add the two.
  return {
    ...visit,
    approval: needsApproval ? 'discount' : undefined,
    settleId: settlement.settleId,
    addressId,
    lines: linesOf(settlement),
    total: sum(settlement.totalPrice),
    off: {
      promotion: sum(settlement.totalPromotionPrice, dropPrice, subsidy),
      coupon: sum(...(settlement.availableCouponVOs ?? []).filter(isChosen).map((one) => one.currentUseDiscount)),
      store: sum(settlement.totalStoreExclusiveDiscount),
      partner: sum(settlement.totalVariousMatesDiscount),
      deposit: sum(settlement.totalDailyDepositPrice),
    },
    dropPrice,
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
