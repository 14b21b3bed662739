/*
 * Puts a whole settlement together from the cart and the kept choices, and remembers what was
 * shown. One function computes everything without storing it; `show` calls it, drops choices that
 * no longer hold and saves the rest with a snapshot of lines, sum, choices and shipments. The
 * order of the calculation matters, as benefits draw on one shared remainder and deposits come
 * last, on what is then still to be paid. The settlement's id changes whenever the snapshot does,
 * which ties an id to what was seen under it.
 */
import { isDeepStrictEqual } from 'node:util';
import type { Seller } from '#/features/cart/merchant/merchantRecords';
import { deliveryDepositTypes, hasDropPrice } from '#/features/cart/settle/orderTypes';
import type { ChangedSettlement, Settlement, SkuFacts } from '#/features/checkout/settlementRecords';
import { cents } from '../core/amounts';
import { addressOf } from '../customer/data/customerAddresses';
import { maskedPhone } from '../customer/data/customers';
import { depositByTrialCode } from '../deposit/data/deliveryDeposits';
import { paidFor } from '../order/data/orderRecords';
import { barCodeOf } from '../product/data/goods';
import { DELIVERY } from '../product/data/goodsInStore';
import { promisesOf } from '../product/data/goodsServices';
import { deliveryKindOf, isInstalled, isRebuilt, needsSignature } from './data/settleGoods';
import { type KeptSettlement, keepSettlement, nextId } from './data/settlements';
import type { SettledCart } from './settleCart';
import { type DeliveryFields, daysIn, deliveryFor, skusIn } from './settleDelivery';
import { bundlesFor, discountsFor } from './settleDiscounts';
import { couponsFor, depositsFor } from './settlePurse';
import { chosenRebates, rebatesFor } from './settleRebates';
import { type Basis, basisOf, Remainder } from './settleSums';
import { chosenMain, thirdPayDiscountOf, thirdPayFor } from './settleThirdPay';
import { subsidyIn, tradeInsFor } from './settleTradeIn';

const FREE_FROM = 99;
const FREIGHT = 8;

/** Small parcels cost something; the first sku of them carries it. */
function freightOf({ smallMediumVO }: DeliveryFields): Record<string, number> {
  // Just own goods sent home count; parcels picked up or sold by merchants neither cost freight
  // nor help to reach the free limit.
  const sent = (smallMediumVO?.smallMediumSkuVOList ?? []).filter(
    ({ shipmentSelect, skuType }) => shipmentSelect === DELIVERY.home && skuType === 0,
  );
  const worth = sent.reduce((sum, { showPrice, num = 1 }) => sum + Number(showPrice) * num, 0);
  // Two pieces at 40 make 80, so the first sku carries 8. At exactly 99 it is free, and without
  // any such parcel the map is empty.
  return sent[0] && worth < FREE_FROM ? { [sent[0].skuId]: FREIGHT } : {};
}

/**
 * Keyed by `skuId`: if a sku stands in `ordered` twice, the later entry wins.
 */
const factsOf = ({ ordered }: SettledCart): Record<string, SkuFacts & Seller> =>
  Object.fromEntries(
    ordered.map(({ goods, product, num }): [string, SkuFacts & Seller] => [
      goods.skuId,
      {
        skuId: goods.skuId,
        name: goods.name,
        imgUrl: product.imgUrl,
        showPrice: product.showPrice,
        num,
        skuType: goods.isOfMerchant ? 1 : 0,
        giftType: 0,
        qlsp: goods.isOwnBrand ? 1 : 0,
        installRequired: isInstalled(goods) ? 1 : 0,
        wlttpzsp: needsSignature(goods) ? '1' : '0',
        qjglxsp: '0',
        kivSkuFactoryShip: deliveryKindOf(goods) === 'KivFD',
        supportReduce: goods.isOfMerchant ? 0 : 1,
        upcCode: barCodeOf(goods),
      },
    ]),
  );

/** Serial numbers matter for what is picked up, as it is chosen here. */
const specialsOf = ({ info, ordered }: SettledCart, delivery: DeliveryFields): Settlement['skuBasicSpecialMap'] =>
  Object.fromEntries(
    ordered.flatMap(({ goods: { skuId } }) => {
      // A sku needs both a special record and a place in the delivery to be listed. The way of
      // delivery found there replaces the one in the record, as text.
      const special = info.skuBasicSpecialMap?.[skuId];
      const sku = [...skusIn(delivery)].find((one) => one.skuId === skuId);
      return special && sku ? [[skuId, { ...special, shipmentSelect: String(sku.shipmentSelect) }]] : [];
    }),
  );

/** What the store takes off; packages and rebates rule it out. */
const dropPriceOf = ({ kept, saleType, cart }: Basis): number =>
  hasDropPrice.includes(saleType) && !kept.rebates.length && !cart.lines.some(({ itemType }) => itemType === 4)
    ? kept.dropPrice
    : 0;

function addressFor({ userPin, addressId }: KeptSettlement): Settlement['addressVO'] {
  // The phone number is masked before the address goes out; without an address the answer is null.
  const address = addressOf(userPin, addressId);
  return address ? { ...address, mobile: maskedPhone(address.mobile) } : null;
}

/** Everything that follows from the goods and the choices. Nothing is changed by it. */
export function settlementOf(kept: KeptSettlement, settled: SettledCart): ChangedSettlement {
  const { info, ordered, unusable, services, cart } = settled;
  const basis = basisOf(kept, settled);
  // Comes before the delivery, which needs the ticked main activity, and the freight in turn needs
  // the delivery.
  const thirdPayInfoVo = thirdPayFor(basis, kept.thirdPay);
  const payer = thirdPayInfoVo?.availableMainActivityVoList?.find(({ selected }) => selected);
  const delivery = deliveryFor(kept, settled, payer);
  const skuIdFreightMap = freightOf(delivery);
  const totalFreight = Object.values(skuIdFreightMap).reduce((sum, one) => sum + one, 0);

  // This remainder holds own goods only and goes from discounts to bundles, the store's reduction
  // and the coupons. Each gets what the ones before have left: if 300 remain, a coupon of 500
  // takes 300. Changing the order changes the amounts shown for each.
  const goods = new Remainder(basis.ownSum);
  const discounts = discountsFor(basis, goods);
  const { taoGouDiscountVo, reduction } = bundlesFor(basis, goods);
  const shopDirectCouponPrice = goods.take(dropPriceOf(basis));
  const coupons = couponsFor(basis, kept.coupons, goods);
  // `totalPrice` includes the merchants' goods, `ownSum` doesn't. With 1200 in all, 1000 of it own
  // goods and 700 left of these, 300 go off and 900 stay to be paid, plus freight.
  const off = basis.ownSum - goods.left;
  const toPay = cents(Number(info.totalPrice) - off + totalFreight);
  // Must stand before the deposits, because the ticked steps tell how much they may not cover.
  // With 3000 to pay and an instant subsidy of 450, deposits take 2550 at most, and
  // `totalPayPrice` still shows at least the 450.
  const tradeIns = tradeInsFor(basis);
  // The subsidy comes off once the order is made, so no deposit pays for it.
  const deposits = depositsFor(basis, kept.deposits, new Remainder(cents(toPay - subsidyIn(tradeIns))));

  const rebates = rebatesFor(basis, kept.rebates);
  const isChosen = ({ selected }: { selected?: boolean }) => selected === true;
  const thirdPayDiscount = thirdPayDiscountOf(thirdPayInfoVo);
  const paidAhead = depositByTrialCode(kept.trialOrderCode);
  // The answer has room for one recycling specification, so the first one found among the goods is
  // used.
  const [recycled] = ordered.flatMap((one) => promisesOf(one.goods).recycleSpecificationVo ?? []);
  // `totalPrice` goes out as it was before the cart's promotions: 1200 with a `discountPrice` of
  // 100 is shown as 1300. The 100 reappears in `totalPromotionPrice`, together with the bundles'
  // reduction.
  return {
    settleId: kept.id,
    shopId: kept.shopId,
    cartVO: {
      productInfos: info.productInfos,
      ...(delivery.popAppliancesMap && { shopProductInfos: info.shopProductInfos }),
      unusableProducts: unusable,
      imgPrefix: info.imgPrefix,
    },
    skuInfoMap: factsOf(settled),
    addressVO: addressFor(kept),
    totalPrice: cents(Number(info.totalPrice) + Number(info.discountPrice)),
    totalPromotionPrice: cents(Number(info.discountPrice) + reduction),
    totalPayPrice: cents(toPay - deposits.totalDailyDepositPrice),
    ...(paidAhead && { deliveryDepositTotalPayPrice: paidFor(paidAhead) }),
    totalFreight,
    skuIdFreightMap,
    freightAmountVO: {},
    shopDirectCouponPrice,
    ...discounts,
    taoGouDiscountVo,
    ...coupons,
    ...deposits,
    ...rebates,
    reCouponActivitySelected: Boolean(rebates.reAvailableCouponActivityVOs?.some(isChosen)),
    danFanReCouponActivitySelected: Boolean(rebates.danFanReAvailableCouponActivityVOs?.some(isChosen)),
    vsSuitPromotion: cart.lines.some(({ itemType }) => itemType === 4),
    suitPromotion: cart.lines.some(({ itemType }) => itemType === 2),
    ...tradeIns,
    thirdPayInfoVo,
    ...(thirdPayDiscount !== undefined && { thirdPayDiscount }),
    ...delivery,
    skuBasicSpecialMap: specialsOf(settled, delivery),
    autoOutboundSwitch: info.autoOutboundSwitch,
    partialRemodelableMap: Object.fromEntries(
      ordered.flatMap((one) => (isRebuilt(one.goods) ? [[one.goods.skuId, true]] : [])),
    ),
    recycleSpecificationVo: deliveryDepositTypes.includes(kept.settleType) ? null : (recycled ?? null),
    serviceChangeList: services,
  };
}

/** The lines, each with what a colleague can change of it while its id and the sum stay. */
export const linesIn = ({ cart }: SettledCart): string[] =>
  cart.lines.map(({ id, skuId, num, deliveryType, services, members }) =>
    JSON.stringify([id, skuId, num, deliveryType, services, members, cart.gifts]),
  );

/** All that is chosen, but for the ways of delivery: those that count stand in the settlement. */
export const choicesIn = ({ id: _, shown: _shown, shipments: _shipments, ...choices }: KeptSettlement): string =>
  JSON.stringify(choices);

/** Remembers what goes out, so that an order is made of just that. */
export function show(before: KeptSettlement, settled: SettledCart): ChangedSettlement {
  // Worked out from the choices as they were; what still holds is then read from the result.
  const settlement = settlementOf(before, settled);
  // Coupons, rebates and the store's reduction are narrowed to what really took effect, so a
  // reduction that was ruled out is kept as 0. Payment activities, deposits and trade-ins are
  // carried over unchanged.
  const kept: KeptSettlement = {
    ...before,
    // What has been ruled out meanwhile doesn't come back by itself.
    coupons: before.coupons.filter((id) => settlement.availableCouponVOs?.some((one) => one.id === id && one.selected)),
    rebates: chosenRebates(settlement),
    dropPrice: Number(settlement.shopDirectCouponPrice),
    days: daysIn(settlement),
  };
  // Taken from the narrowed `kept`, not from `before`, so that it describes what is stored. The
  // JSON texts depend on the order of keys; spreading `before` first leaves the replaced ones in
  // their old places, and an unchanged settlement compares as equal.
  const shown = {
    lines: linesIn(settled),
    sum: Number(settlement.totalPayPrice),
    choices: choicesIn(kept),
    shipments: JSON.stringify([...skusIn(settlement)].map(({ shipmentSelect }) => shipmentSelect)),
  };
  // Two who see the same may both order it: else each would keep the other from it.
  const id = isDeepStrictEqual(shown, before.shown) ? before.id : nextId();
  // Saved even if the id stays, since the narrowed choices have to be stored either way.
  keepSettlement({ ...kept, shown, id });
  // `settlementOf` filled in the id from before, which may just have been replaced.
  return { ...settlement, settleId: id };
}

/** The state subsidises the purchase. */
export const isSubsidised = ({ thirdPayInfoVo }: Settlement): boolean =>
  Boolean(chosenMain(thirdPayInfoVo ?? null)?.isSubsidy);
