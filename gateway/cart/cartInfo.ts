/*
 * Turns a kept cart into the answer that a client shows. `cartInfoOf` prices the lines for the
 * cart's place, and the other functions work on that one priced list: they group lines by
 * promotion, list what can't be had, sort goods by merchant and sum up what is ticked. Reductions
 * of a promotion over several lines are worked out here, since a single priced line can't know the
 * sum of its group. Nothing in the kept cart is changed.
 */
import type { CartInfo, CartLine, CartProduct, ManGift, SkuSpecials } from '#/features/cart/cartRecords';
import { productTypes } from '#/features/cart/cartRecords';
import { cents } from '../core/amounts';
import { levelsOf, pathTo } from '../customer/data/customerAddresses';
import { goodsBySku, PICTURES } from '../product/data/goods';
import { DELIVERY, type Place } from '../product/data/goodsInStore';
import { type PricedLine, placeOfCart, pricedLine } from './cartLine';
import { categoryNameOf, hindranceOf, isServed, merchantOf } from './data/cartsGoods';
import { GONE_GIFT, gifts, type SumOffer } from './data/cartsOffers';
import type { KeptCart } from './data/keptCart';

/**
 * The tick stays in the kept cart while goods can't be sold, but the line doesn't count in sums,
 * and counts again once it is sellable.
 */
const isTicked = ({ kept, isSellable }: PricedLine) => kept.isTicked && isSellable;
const total = (lines: readonly PricedLine[], of: (line: PricedLine) => number) =>
  lines.reduce((sum, line) => sum + of(line), 0);

/** Chosen gifts are kept by the promotion, or by the line whose own it is. */
export const giftKeyOf = (offerId: unknown, lineId?: unknown): string =>
  lineId ? `${offerId} ${lineId}` : `${offerId}`;

/**
 * State 2 marks a chosen gift, 1 one that can still be chosen. A key without an entry leaves them
 * at 1.
 */
const giftsOf = (cart: KeptCart, key: string): ManGift[] =>
  gifts.map((one) => ({ ...one, giftSelectState: cart.gifts[key]?.includes(one.skuId) ? 2 : 1 }));

function messageOf({ text, needMoney, reduction }: SumOffer, sum: number): string {
  // For an offer from 200 on, a sum of 150 asks for 50 more, while exactly 200 has reached it.
  // `hasGifts` and the total use the same limit, so the text agrees with them.
  if (sum < needMoney) return `${text}，还差${cents(needMoney - sum)}元`;
  return reduction ? `已满${needMoney}元，减${reduction}元` : `已满${needMoney}元，可选赠品`;
}

/** Lines of one promotion stand together where the first of them is. */
function groupLine(cart: KeptCart, offer: SumOffer, members: readonly PricedLine[]): CartLine {
  // Unticked members are still listed in the group, but they don't help to reach the sum.
  const ticked = members.filter(isTicked);
  const sum = total(ticked, ({ goodsSum }) => goodsSum);
  const hasGifts = offer.giftNum > 0 && sum >= offer.needMoney;
  return {
    productType: productTypes.manSuit,
    manSuit: {
      id: offer.id,
      promotionId: offer.id,
      kivPromotionHeader: offer.header,
      kivPromotionMessage: messageOf(offer, sum),
      hasSelectedSku: ticked.length > 0,
      productInfoVOList: members.map(({ line }) => line),
      manGifts: hasGifts ? giftsOf(cart, giftKeyOf(offer.id)) : [],
      giftNum: offer.giftNum,
      cartSkuId: members[0]?.kept.id,
    },
  };
}

/** The gifts of a line's own promotion. */
function withOwnGifts(cart: KeptCart, { line, offer, kept, goodsSum }: PricedLine): CartLine {
  // The line's own goods sum decides here, not that of a group. Packs and sets have no `product`
  // to carry gifts and go out unchanged.
  const chosen = offer?.isOfLine && goodsSum >= offer.needMoney ? giftsOf(cart, giftKeyOf(offer.id, kept.id)) : [];
  const selectedNewManGiftList = chosen.filter(({ giftSelectState }) => giftSelectState === 2);
  return line.product ? { ...line, product: { ...line.product, selectedNewManGiftList } } : line;
}

function grouped(cart: KeptCart, lines: readonly PricedLine[]): CartLine[] {
  // Offers are compared by identity, so lines group only if `sumOfferOf` hands out the same object
  // for the same promotion. A copy for each line would split the group and take its reduction off
  // several times.
  const seen = new Set<SumOffer>();
  return lines.flatMap((one) => {
    const { offer } = one;
    // A line without an offer, or with one of its own, stands alone. Lines A, B and C, where A and
    // C share an offer, come out as the group of A and C, then B.
    if (!offer || offer.isOfLine) return [withOwnGifts(cart, one)];
    if (seen.has(offer)) return [];
    seen.add(offer);
    return [
      groupLine(
        cart,
        offer,
        lines.filter((other) => other.offer === offer),
      ),
    ];
  });
}

const productsOf = ({ line }: PricedLine): readonly CartProduct[] =>
  line.product ? [line.product] : ((line.suit ?? line.vsSuit)?.productSets ?? []);

/** What can't be had any more: goods, services and gifts. */
function gapsOf(
  lines: readonly PricedLine[],
  place: Place,
): Pick<CartInfo, 'unusableProducts' | 'unavailableProducts'> {
  // Packs and sets are opened into their members, so a single member that can't be had is reported
  // under its own sku.
  const products = lines.flatMap(productsOf);
  const hindered = products.flatMap(({ skuId }) => {
    const goods = goodsBySku(skuId);
    const hindrance = goods && hindranceOf(goods, place);
    return hindrance ? [{ skuId, ...hindrance }] : [];
  });
  const services = products.flatMap(({ serviceSkuList }) => serviceSkuList ?? []);
  // A hindrance of the region goes to `unavailableProducts` with its name, any other to
  // `unusableProducts` as type 0. Services that aren't served at the place follow as type 5.
  return {
    unusableProducts: [
      ...hindered.filter(({ isOfRegion }) => !isOfRegion).map(({ skuId }) => ({ skuId, type: 0 })),
      { skuId: GONE_GIFT, type: 3 },
      ...services.filter(({ skuId }) => !isServed(skuId, place)).map(({ skuId }) => ({ skuId, type: 5 })),
    ],
    unavailableProducts: hindered
      .filter(({ isOfRegion }) => isOfRegion)
      .map(({ skuId, name }) => ({ skuId, reasonName: name })),
  };
}

function merchantsOf(cart: KeptCart, lines: readonly PricedLine[]): Pick<CartInfo, 'shopProductInfos'> {
  // The flag is set when goods are added with the condition `resultShop`; without it the field is
  // left out altogether.
  if (!cart.namesMerchants) return {};
  const shops = new Map<string, { shopName: string; productInfos: CartLine[] }>();
  for (const one of lines) {
    const goods = goodsBySku(one.line.product?.skuId);
    if (!goods?.isOfMerchant) continue;
    const { shopId, shopName } = merchantOf(goods);
    // The map keeps shops in the order in which their first goods stand in the cart.
    const shop = shops.get(shopId) ?? { shopName, productInfos: [] };
    shops.set(shopId, shop);
    shop.productInfos.push(withOwnGifts(cart, one));
  }
  return { shopProductInfos: [...shops].map(([shopId, shop]) => ({ shopId, ...shop })) };
}

const hasNumber = /^1[56]/;

function specialsOf(lines: readonly PricedLine[]): Record<string, SkuSpecials> {
  // Packs and sets have no `product` and get no entry. Where two lines have the same sku, the
  // later one's values stand.
  const entries = lines.flatMap(({ line: { product } }): [string, SkuSpecials][] => {
    const goods = goodsBySku(product?.skuId);
    if (!product || !goods) return [];
    const specials = {
      chosen: product.checkType ? '1' : '0',
      shipmentSelect: product.deliveryType === DELIVERY.pickUp ? '0' : '1',
      serialized: hasNumber.test(goods.kindId) ? '1' : '0',
    };
    return [[goods.skuId, specials]];
  });
  return Object.fromEntries(entries);
}

/** The region's names, joined as its ids are. */
function locationNameOf(locationId: string): string {
  // Levels that aren't chosen are 0 and drop out: of "1-72-0-0" the last id left is 72, and the
  // path to it gives the names.
  const ids = locationId.split('-').filter((id) => Number(id));
  const { provinceName, cityName, countyName, townName } = levelsOf(pathTo(ids.at(-1)));
  return [provinceName, cityName, countyName, townName].filter(Boolean).join('-');
}

/** The cart as it is answered. */
export function cartInfoOf(cart: KeptCart): CartInfo {
  const place = placeOfCart(cart);
  const lines = cart.lines.flatMap((line) => pricedLine(line, cart, place) ?? []);
  const ticked = lines.filter(isTicked);
  // The set holds a shared offer once, however many ticked lines have it, so its reduction is
  // taken off once.
  const offers = new Set(ticked.flatMap(({ offer }) => offer ?? []));
  const offTheSum = [...offers].reduce((sum, offer) => {
    const reached = total(
      ticked.filter((line) => line.offer === offer),
      ({ goodsSum }) => goodsSum,
    );
    return sum + (reached >= offer.needMoney ? offer.reduction : 0);
  }, 0);
  // Lines of the same kind fall together below, as `kindId` is the key of the names.
  const names = lines.flatMap(productsOf).flatMap(({ skuId }) => goodsBySku(skuId) ?? []);
  // Two ticked lines of 120 and 100 under an offer of 30 off from 200 reach 220: the total is 190
  // and the discount 30. What is off a line alone is already out of its `sum`, so it is added just
  // to the discount. `selectedCount` counts lines, not pieces.
  return {
    id: cart.id,
    cartType: cart.cartType,
    productInfos: grouped(cart, lines),
    ...gapsOf(lines, place),
    ...merchantsOf(cart, lines),
    addressId: cart.addressId ?? null,
    locationId: cart.locationId,
    locationName: locationNameOf(cart.locationId),
    imgPrefix: PICTURES,
    selectedCount: ticked.length,
    totalPrice: cents(total(ticked, ({ sum }) => sum) - offTheSum),
    discountPrice: cents(total(ticked, ({ reduction }) => reduction) + offTheSum),
    skuBasicSpecialMap: specialsOf(lines),
    autoOutboundSwitch: true,
    productAttrsMap: Object.fromEntries(names.map((goods) => [goods.kindId, categoryNameOf(goods)])),
  };
}
