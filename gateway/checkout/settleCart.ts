import dayjs from 'dayjs';
import {
  type AttachedGoods,
  type CartLine,
  type CartProduct,
  type CartSuit,
  type ManGift,
  productTypes,
} from '#/features/cart/cartRecords';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { ServiceChange, UnusableGoods } from '#/features/checkout/settlementRecords';
import { cartInfoOf } from '../cart/cartInfo';
import { DEPOSIT, isInBounds, type PricedLine, placeOfCart, pricedLine, shortageOf } from '../cart/cartLine';
import { cartOf } from '../cart/data/carts';
import { hindranceOf, isServed, machinesOf, serviceOf } from '../cart/data/cartsGoods';
import { NONE } from '../cart/data/cartsOffers';
import type { KeptCart, KeptLine } from '../cart/data/keptCart';
import { cents, partsOf } from '../core/amounts';
import { depositByTrialCode } from '../deposit/data/deliveryDeposits';
import { paidFor } from '../order/data/orderRecords';
import { type Goods, goodsBySku, PICTURES } from '../product/data/goods';
import { DELIVERY, isJustSoldOut, type Place, placeOf } from '../product/data/goodsInStore';
import type { KeptSettlement } from './data/settlements';

/** Pieces of one sku in an order. */
export interface OrderedGoods {
  goods: Goods;
  product: CartProduct;
  /** Pieces, over all sets. */
  num: number;
}

/** A gift of the order, and the goods that it comes with; those of a promotion come with none. */
interface OrderedGift extends AttachedGoods {
  imgUrl?: string;
  goods?: Goods;
}

/** What an order will be made of: the ticked goods of the customer's cart that can go where they should. */
export interface SettledCart {
  cart: KeptCart;
  place: Place;
  info: ReturnType<typeof cartInfoOf>;
  lines: PricedLine[];
  ordered: OrderedGoods[];
  gifts: OrderedGift[];
  unusable: UnusableGoods[];
  services: ServiceChange[];
}

const FRANCHISE = 10;

/** So many days the agreed price counts; later it is that of today. */
const PRICE_HOLDS = 14;

const ATTACHMENT = 1;

/** The goods of a deposit order, with what was to come with them. */
function cartOfDeposit({ trialOrderCode, userPin, shopId, locationId }: KeptSettlement): KeptCart | undefined {
  const order = depositByTrialCode(trialOrderCode);
  if (order?.userPin !== userPin) return undefined;
  const isHeld = dayjs().diff(order.payTime, 'day') < PRICE_HOLDS;
  const services = order.lines.filter(({ kind }) => kind === 'service');
  const extras = order.lines
    .filter(({ kind }) => kind === 'gift' || kind === 'accessory')
    .map(({ skuId, name, num, picture: imgUrl, kind }) => {
      const type = kind === 'accessory' ? ATTACHMENT : 0;
      return { skuId, name, num, imgUrl, type };
    });
  const sold = order.lines.filter(({ kind }) => kind === 'goods');
  const off = partsOf(
    order.total - paidFor(order),
    sold.map(({ price }) => price),
  );
  const lines = sold.flatMap(({ uuid, skuId, num, price, isPickedUp }, at): KeptLine[] => {
    const goods = goodsBySku(skuId);
    if (!goods) return [];
    const depositPrice = cents(price - (off[at] ?? 0));
    return [
      {
        id: uuid,
        itemType: 1,
        skuId,
        num,
        isTicked: true,
        services: services
          .filter((one) => (one.goodsUuid ?? uuid) === uuid && serviceOf(goods, one.skuId))
          .map((one) => ({ id: one.uuid, skuId: one.skuId })),
        deliveryType: isPickedUp ? DELIVERY.pickUp : DELIVERY.home,
        extras: at ? [] : extras,
        depositPrice,
        // The offers of that day are in it already.
        ...(isHeld && { price: depositPrice, promotionId: String(NONE), hasNoCashGift: true }),
      },
    ];
  });
  return { id: order.id, userPin, cartType: DEPOSIT, shopId, locationId, gifts: {}, lines };
}

/** Franchise stores settle the common cart in their own way, unless they have one. */
function cartFor(kept: KeptSettlement): KeptCart | undefined {
  const { userPin, settleType } = kept;
  if (settleType === orderTypeEnum.deliveryDepositTransfer) return cartOfDeposit(kept);
  const cart = cartOf({ userPin, cartType: settleType });
  return cart?.lines.length || settleType !== FRANCHISE ? cart : cartOf({ userPin, cartType: 0 });
}

const skusOf = (line: KeptLine, place: Place): Goods[] => {
  const goods = goodsBySku(line.skuId);
  if (line.itemType === 2) return (line.members ?? []).flatMap(({ skuId }) => goodsBySku(skuId) ?? []);
  return goods ? [goods, ...(line.itemType === 4 ? machinesOf(goods, place) : [])] : [];
};

function unusableOf(line: KeptLine, goods: Goods): UnusableGoods {
  const { skuId, name, picture } = goods;
  return { skuId, type: 0, name, imgUrl: picture.slice(PICTURES.length), num: line.num };
}

/** A line without the services that nobody does there. Those that the cart has shown as gone are no change. */
function served(line: KeptLine, place: Place, home: Place, changes: ServiceChange[]): KeptLine {
  const keep = (part: Pick<KeptLine, 'skuId' | 'services'>) =>
    part.services.filter(({ skuId }) => {
      if (isServed(skuId, place)) return true;
      if (!isServed(skuId, home)) return false;
      const goods = goodsBySku(part.skuId);
      const service = goods && serviceOf(goods, skuId);
      const imgUrl = goods?.picture.slice(PICTURES.length);
      changes.push({ skuId, name: service?.bsRn, num: line.num, imgUrl, serviceCategoryCode: service?.category });
      return false;
    });
  const members = line.members?.map((member) => ({ ...member, services: keep(member) }));
  return { ...line, services: keep(line), ...(members && { members }) };
}

const chosenGifts = (gifts: readonly ManGift[] | null | undefined): ManGift[] =>
  (gifts ?? []).filter(({ giftSelectState }) => giftSelectState === 2);

const plainLines = (lines: readonly CartLine[] | null | undefined): CartLine[] =>
  (lines ?? []).flatMap((line) => (line.manSuit ? plainLines(line.manSuit.productInfoVOList) : [line]));

/** Pieces by sku, those of sets too. */
const orderedOf = (line: CartLine): OrderedGoods[] => {
  const set = line.suit ?? line.vsSuit;
  const products = line.product ? [line.product] : (set?.productSets ?? []);
  return products.flatMap((product) => {
    const goods = goodsBySku(product.skuId);
    return goods ? [{ goods, product, num: product.num * (set?.num ?? 1) }] : [];
  });
};

/** The gifts that come with goods by themselves, and those chosen for their promotion. */
const giftsOf = ({ product }: CartLine): OrderedGift[] =>
  [...(product?.giftList ?? []), ...(product?.selectedNewManGiftList ?? [])]
    .filter(({ type }) => type !== ATTACHMENT)
    .map((gift) => ({ ...gift, goods: goodsBySku(product?.skuId) }));

/** Several lines may come with the same. */
function eachOnce(gifts: readonly OrderedGift[]): OrderedGift[] {
  const found = new Map<string, OrderedGift>();
  for (const gift of gifts) found.set(gift.skuId, { ...gift, num: gift.num + (found.get(gift.skuId)?.num ?? 0) });
  return [...found.values()];
}

const WARRANTY = 'YB';

/** Warranties are contracts of their own: the customer has to accept their terms. */
const withTerms = (product: CartProduct): CartProduct => ({
  ...product,
  serviceSkuList: product.serviceSkuList?.map((service) =>
    service.serviceCategoryCode === WARRANTY ? { ...service, serviceType: 1 } : service,
  ),
});

const setWithTerms = (set: CartSuit): CartSuit => ({ ...set, productSets: set.productSets?.map(withTerms) });

/** A line as settlements have it: only with the gifts that were chosen. */
function settledLine(line: CartLine): CartLine {
  if (line.productType === productTypes.manSuit && line.manSuit) {
    const { productInfoVOList, manGifts } = line.manSuit;
    return {
      ...line,
      manSuit: {
        ...line.manSuit,
        productInfoVOList: productInfoVOList?.map(settledLine),
        manGifts: chosenGifts(manGifts),
      },
    };
  }
  const { product, suit, vsSuit } = line;
  return {
    ...line,
    ...(product && { product: withTerms(product) }),
    ...(suit && { suit: setWithTerms(suit) }),
    ...(vsSuit && { vsSuit: setWithTerms(vsSuit) }),
  };
}

export function settledCartOf(kept: KeptSettlement): SettledCart | undefined {
  const whole = cartFor(kept);
  if (!whole) return undefined;
  const { shopId, locationId } = kept;
  const place = placeOf({ shopId, cityId: locationId.split('-')[1] });
  const cart: KeptCart = { ...whole, shopId, locationId, namesMerchants: true, lines: [] };
  const home = placeOfCart(whole);
  const unusable: UnusableGoods[] = [];
  const services: ServiceChange[] = [];
  for (const line of whole.lines.filter(({ isTicked }) => isTicked)) {
    const skus = skusOf(line, place);
    const hindered = skus.find((goods) => hindranceOf(goods, place));
    const isShort = Boolean(shortageOf(line, place, line.num));
    if (!hindered && !isShort) {
      cart.lines.push(served(line, place, home, services));
      continue;
    }
    // What the cart has shown as gone is no news here.
    const missing = hindered ?? skus[0];
    if (missing && (!hindranceOf(missing, home) || isJustSoldOut(missing))) unusable.push(unusableOf(line, missing));
  }
  const info = cartInfoOf(cart);
  const lines = cart.lines.flatMap((line) => pricedLine(line, cart, place) ?? []);
  const productInfos = (info.productInfos ?? []).map(settledLine);
  const gifts = eachOnce([
    ...productInfos.flatMap(({ manSuit }) => manSuit?.manGifts ?? []),
    ...plainLines(info.productInfos).flatMap(giftsOf),
  ]);
  const ordered = plainLines(productInfos).flatMap(orderedOf);
  return { cart, place, info: { ...info, productInfos }, lines, ordered, gifts, unusable, services };
}

/** A negotiated price holds only within the limits of the region; that of a contract, or paid ahead, always. */
export const hasWrongPrice = ({ cart, lines }: SettledCart): boolean =>
  !cart.contract &&
  lines.some(
    ({ kept: { price, depositPrice }, line: { product } }) =>
      price !== undefined && depositPrice === undefined && product && !isInBounds(price, product),
  );
