/*
 * Works out what one kept line costs and how it goes out to the client. `pricedLine` sends single
 * skus to `singleLine` and packs and sets to `suitLine`; both build their goods with `productOf`
 * and return a `PricedLine`, on whose sums the whole cart is then reckoned. `shortageOf` and
 * `isInBounds` are the checks for a number and a changed price. The place comes from the cart's
 * shop and city, and prices, stock and hindrances depend on it.
 */
import type { AttachedGoods, CartLine, CartProduct, CartService, CartSuit } from '#/features/cart/cartRecords';
import { productTypes } from '#/features/cart/cartRecords';
import { promotionTypeEnum, salesSceneEnum } from '#/shell/enums';
import { partsOf } from '../core/amounts';
import { customerOf } from '../customer/data/customers';
import { type Goods, goodsBySku, PICTURES } from '../product/data/goods';
import {
  forCompanies,
  isEngineeringMachine,
  listPriceAt,
  type Place,
  placeOf,
  priceAt,
  priceFor,
} from '../product/data/goodsInStore';
import { promotionsOf } from '../product/data/goodsOffers';
import {
  deliveryTypesOf,
  hindranceOf,
  isServed,
  limitOf,
  machinesOf,
  merchantOf,
  packOf,
  serviceOf,
} from './data/cartsGoods';
import {
  cashGiftOf,
  NONE,
  pieceOfferOf,
  pieceReduction,
  promotionsOfLine,
  type SumOffer,
  sumOfferOf,
} from './data/cartsOffers';
import type { KeptCart, KeptLine, KeptService } from './data/keptCart';

/**
 * Carts of these types take the price of `forCompanies(place)` in `productOf`, whatever the
 * customer's level.
 */
const FOR_COMPANIES = ['3', '6'];
/** Under which prices are negotiated, and by how much. */
const NEGOTIATION = '6501';
/**
 * Rounded up, so the lowest price never falls below the share: 199 gives 179.1 and so 180, or 160
 * in a deposit cart.
 */
const LEAST = 0.9;
/** The cart of deposits on later deliveries. Whoever pays so early gets more off. */
export const DEPOSIT = '1';
const LEAST_DEPOSIT = 0.8;

/** Within which the price of a line may be changed. */
const boundsOf = ({ cartType }: KeptCart, price: number): Partial<CartProduct> =>
  cartType === DEPOSIT
    ? { depositLowPrice: Math.ceil(price * LEAST_DEPOSIT), depositHighPrice: price }
    : { lowPrice: Math.ceil(price * LEAST), highPrice: price, changedPromotionId: NEGOTIATION };

/**
 * A product carries one pair of bounds or the other, hence the defaults. With neither, as
 * `boundsOf` isn't applied to merchants' goods, the comparison is with NaN and no price fits.
 */
export function isInBounds(price: number, product: CartProduct): boolean {
  const { lowPrice = product.depositLowPrice, highPrice = product.depositHighPrice } = product;
  return price >= Number(lowPrice) && price <= Number(highPrice);
}

/**
 * The city is the second part of the region's ids, 72 in "1-72-2819-0".
 */
export const placeOfCart = ({ shopId, locationId }: KeptCart): Place =>
  placeOf({ shopId, cityId: locationId.split('-')[1] });

/** The goods that a line is sold as; of a pack those that it is offered with. */
export const goodsOfLine = (line: KeptLine, place: Place): Goods | undefined =>
  line.itemType === 2 ? packOf(line.skuId, place)?.goods : goodsBySku(line.skuId);

/** A line as it goes out, and what it comes to. */
export interface PricedLine {
  /**
   * In quick sales this can be a copy of the cart's line, so a change made to it may not reach the
   * cart.
   */
  kept: KeptLine;
  line: CartLine;
  /**
   * False if a hindrance exists at the place; the line still goes out, but unticked.
   */
  isSellable: boolean;
  /** Goods and services, after what is taken off the line alone. */
  sum: number;
  /** The goods alone, on which promotions count. */
  goodsSum: number;
  /**
   * Already taken off `sum` and `goodsSum`; kept apart so that the cart can show its discount.
   */
  reduction: number;
  /**
   * A promotion that needs a certain sum. Its reduction isn't in the sums above, because several
   * lines may reach it together.
   */
  offer?: SumOffer;
}

/**
 * A kept service that the goods no longer offer is left out, so it neither shows nor costs
 * anything.
 */
const servicesFor = (goods: Goods, services: readonly KeptService[], num: number): CartService[] =>
  services.flatMap(({ id, skuId }) => {
    const service = serviceOf(goods, skuId);
    return service
      ? [{ id, skuId, num, name: service.bsRn, price: service.p, serviceCategoryCode: service.category }]
      : [];
  });

/** Those that can't be had cost nothing. */
const sumOf = (services: readonly CartService[], place: Place) =>
  services.reduce((total, { skuId, price, num }) => total + (isServed(skuId, place) ? Number(price) * num : 0), 0);

/** What comes with so many pieces by itself. */
function extrasOf(goods: Goods, place: Place, pieces: number): AttachedGoods[] {
  // The promotions are asked for one piece and multiplied afterwards: 2 gifts a piece make 6 for 3
  // pieces. Ids are built from the goods' position, so the second gift of goods 37 is 410000371;
  // they stay distinct up to ten gifts for each goods.
  const free = promotionsOf(goods, place, 1).find(({ promType }) => promType === promotionTypeEnum.freeGifts);
  return (free?.giftPromInfoVos ?? []).map(({ nm, num = 1, gt }, at) => ({
    skuId: String(410_000_000 + goods.at * 10 + at),
    name: nm,
    num: num * pieces,
    type: gt,
  }));
}

const toNumber = (price: string | number | null | undefined) => Number(price ?? 0);

/** Contracts have agreed prices, and the list of quick sales shows one for all. */
const hasMemberPrices = ({ cartType, contract }: KeptCart): boolean =>
  cartType !== salesSceneEnum.quickSales && !contract;

/** One sku as it stands in a cart, without what belongs to a whole line. */
function productOf(goods: Goods, cart: KeptCart, place: Place, line: Pick<KeptLine, 'id' | 'num'>): CartProduct {
  // Without a level `priceFor` gets undefined, which is how contracts and quick sales stay clear
  // of member prices.
  const level = hasMemberPrices(cart) ? customerOf(cart.userPin)?.level : undefined;
  const isForCompany = FOR_COMPANIES.includes(cart.cartType);
  const price = isForCompany ? priceAt(goods, forCompanies(place)) : priceFor(goods, place, level);
  // The picture goes out without its common prefix, which the cart's answer gives once as
  // `imgPrefix`. `price` and `showPrice` start out equal; the callers replace `showPrice`.
  return {
    id: line.id,
    skuId: goods.skuId,
    skuUuid: line.id,
    name: goods.name,
    num: line.num,
    attribute: `${goods.color},${goods.size}`,
    imgUrl: goods.picture.slice(PICTURES.length),
    skuType: goods.isOfMerchant ? 1 : 0,
    wxjqsp: isForCompany && isEngineeringMachine(goods) ? 1 : 0,
    ...(goods.isOfMerchant && merchantOf(goods)),
    price,
    showPrice: price,
    vexaPrice: listPriceAt(goods, place),
    extInfo: JSON.stringify({
      attrCategory: goods.kindId,
      ...(cart.contract && { contractMaxNum: cart.contract.open[goods.skuId] ?? 0 }),
    }),
  };
}

function singleLine(kept: KeptLine, goods: Goods, cart: KeptCart, place: Place): PricedLine {
  const { num, isTicked, services } = kept;
  const product = productOf(goods, cart, place, kept);
  const listPrice = toNumber(product.price);
  // A changed price replaces the list price in the sums, but the bounds below still come from the
  // list price. Otherwise each change would shift the range for the next one.
  const price = kept.price ?? listPrice;
  // The kept delivery type is used as long as it is on offer, then the first one, then null.
  // `shortageOf` chooses in the same way, so the stock is checked for the type that is shown.
  const types = deliveryTypesOf(goods, place);
  const serviceSkuList = servicesFor(goods, services, num);
  const cash = kept.hasNoCashGift ? 0 : cashGiftOf(goods) * num;
  const reduction = cash + pieceReduction(pieceOfferOf(goods, kept), price, num);
  const isSellable = !hindranceOf(goods, place);
  const line: CartLine = {
    productType: productTypes.product,
    product: {
      ...product,
      showPrice: price,
      checkType: isTicked && isSellable ? 1 : 0,
      ...(!goods.isOfMerchant && boundsOf(cart, listPrice)),
      availableDeliveryTypes: types,
      deliveryType: types.find((type) => type === kept.deliveryType) ?? types[0] ?? null,
      ...(kept.depositPrice && { depositPrice: kept.depositPrice, changedPrice: kept.price }),
      selectPromotionList: promotionsOfLine(goods, kept),
      serviceSkuList,
      giftList: kept.extras ?? extrasOf(goods, place, num),
      selectedNewManGiftList: [],
    },
  };
  // 3 pieces at 100 with a cash gift of 5 each come to 300 - 15 = 285. Services are added after
  // that and don't help to reach a promotion.
  const goodsSum = price * num - reduction;
  const offer = sumOfferOf(goods, kept);
  return { kept, line, isSellable, goodsSum, sum: goodsSum + sumOf(serviceSkuList, place), reduction, offer };
}

/** A pack or a set: several goods under one price. */
function suitLine(kept: KeptLine, cart: KeptCart, place: Place): PricedLine | undefined {
  const isPack = kept.itemType === 2;
  const pack = isPack ? packOf(kept.skuId, place) : undefined;
  const whole = isPack ? undefined : goodsBySku(kept.skuId);
  // The pack or set is unknown here, so the line has no price and drops out of the answer.
  if (!pack && !whole) return undefined;
  // A pack has the members and services that were kept with it, while a set's machines are looked
  // up anew and have no services.
  const members = isPack
    ? (kept.members ?? []).flatMap(({ skuId, services }) => {
        const goods = goodsBySku(skuId);
        return goods ? [{ goods, services }] : [];
      })
    : machinesOf(whole as Goods, place).map((goods) => ({ goods, services: [] }));
  const products = members.map(({ goods, services }, at) => ({
    ...productOf(goods, cart, place, { id: `${kept.id}${at}`, num: 1 }),
    serviceSkuList: servicesFor(goods, services, 1),
  }));
  // One hindered member is enough to make the whole unsellable, and so is a hindrance of the set
  // itself.
  const isSellable = ![...members.map(({ goods }) => goods), ...(whole ? [whole] : [])].some((goods) =>
    hindranceOf(goods, place),
  );
  const price = toNumber(pack ? pack.packPromotionPrice : whole && productOf(whole, cart, place, kept).price);
  const alone = products.map((product) => toNumber(product.price));
  // The members' own prices are what the one price is divided by; the shares go out as
  // `showPrice`, next to the price each has alone.
  const shares = partsOf(price, alone);
  const suit: CartSuit = {
    id: kept.id,
    suitId: kept.skuId,
    name: pack ? pack.packName : whole?.name,
    num: kept.num,
    checkType: kept.isTicked && isSellable ? 1 : 0,
    price,
    landedprice: price,
    productSets: products.map((product, at) => ({ ...product, showPrice: shares[at] })),
  };
  const goodsSum = price * kept.num;
  const services = products.flatMap(({ serviceSkuList }) => serviceSkuList);
  // Services were summed for one pack and are multiplied here: 2 packs at 500 with a service of 30
  // come to 1000 + 60 = 1060. Packs have no offer, so they don't join a promotion.
  return {
    kept,
    line: pack ? { productType: productTypes.suit, suit } : { productType: productTypes.virtualSuit, vsSuit: suit },
    isSellable,
    goodsSum,
    sum: goodsSum + sumOf(services, place) * kept.num,
    reduction: 0,
    offer: whole && sumOfferOf(whole, kept),
  };
}

export function pricedLine(line: KeptLine, cart: KeptCart, place: Place): PricedLine | undefined {
  // In quick sales goods stand by category, until somebody chooses a promotion for them.
  const kept = cart.cartType === salesSceneEnum.quickSales ? { promotionId: String(NONE), ...line } : line;
  if (kept.itemType !== 1) return suitLine(kept, cart, place);
  const goods = goodsBySku(kept.skuId);
  return goods && singleLine(kept, goods, cart, place);
}

/** Why a customer can't have so many, or nothing. */
export function shortageOf(kept: KeptLine, place: Place, num: number): string | undefined {
  // The number comes separately because it may differ from `kept.num`, as when a new line is added
  // up with its twin. Undefined means that there is enough.
  const goods = goodsOfLine(kept, place);
  if (!goods) return '商品不存在或已下架';
  const types = deliveryTypesOf(goods, place);
  const limit = limitOf(goods, place, types.find((type) => type === kept.deliveryType) ?? types[0]);
  return num > limit ? `库存不足，最多可买 ${limit} 件` : undefined;
}
