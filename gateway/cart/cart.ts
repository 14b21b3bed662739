/*
 * Carries out what staff do to a customer's cart, from quantities and ticks to prices, promotions,
 * gifts and delivery. Each change is a small function that edits the kept cart in place and gives
 * back a refusal or nothing. `changing` wraps it into a handler: it asks for a known customer,
 * runs the change through changeCart and then reads the cart anew for the answer. cartOperations
 * builds the same set under the name of any service, whose completion may adjust the cart's
 * information before it goes out.
 */
import type { CartAddition, CartDeletion, CartInfo, CartSkuItem } from '#/features/cart/cartRecords';
import { fillFromContract } from '../comfort/data/contractCart';
import { servicesIn } from '../comfort/data/contracts';
import { isSum } from '../core/amounts';
import type { Answer, Call, GatewayFunctions, Handler } from '../core/types';
import { addressOf, isReached } from '../customer/data/customerAddresses';
import { customerOf } from '../customer/data/customers';
import { storeOf } from '../session/storeOf';
import { add, lineFrom, refused, twinOf } from './cartAdd';
import { cartInfoOf, giftKeyOf } from './cartInfo';
import { DEPOSIT, isInBounds, placeOfCart, pricedLine, shortageOf } from './cartLine';
import { cartById, cartOf, changeCart, emptyCart, type Owner } from './data/carts';
import { GONE_GIFT, gifts, NONE, sumOffers } from './data/cartsOffers';
import { dropParked } from './data/cartsParked';
import type { KeptCart, KeptLine } from './data/keptCart';

const isGone = refused('商品已不在购物车中，请刷新');

/** Takes the place of the cart's own services on quick sales. */
export type Completion = (info: CartInfo, cart: KeptCart, call: Call) => CartInfo;

interface LineChange extends Owner {
  /**
   * Holds the id of a line: setNum compares it with `line.id`, not with the product's SKU.
   */
  skuId?: string;
}

/** Gives back why a change can't be made, or nothing. */
type Change<P> = (cart: KeptCart, params: P) => Answer | undefined;

/**
 * Kept ids are text while a request may bring a number, so the id is converted before comparing.
 */
const lineBy = (cart: KeptCart, id: unknown): KeptLine | undefined => cart.lines.find((line) => line.id === String(id));

/** The line itself, or the pack that a part of it stands for. */
const lineOrPackBy = (cart: KeptCart, id: unknown): KeptLine | undefined =>
  lineBy(cart, id) ?? cart.lines.find((line) => line.members?.some((_, at) => `${line.id}${at}` === String(id)));

const setNum: Change<LineChange & { num: number }> = (cart, { skuId, num }) => {
  const line = lineBy(cart, skuId);
  if (!line) return isGone;
  // Zero doesn't remove a line; that takes deleteCart.
  if (!Number.isInteger(num) || num < 1) return refused('数量至少为 1');
  // Checked for the new total before anything is written, so a refused change leaves the old
  // number.
  const shortage = shortageOf(line, placeOfCart(cart), num);
  if (shortage) return refused(shortage);
  line.num = num;
  return undefined;
};

interface Ticks extends Owner {
  checkType: number;
  productIdList?: readonly string[];
  suitIdList?: readonly string[];
}

const tick: Change<Ticks> = (cart, { checkType, productIdList = [], suitIdList = [] }) => {
  const ids = [...productIdList, ...suitIdList].map(String);
  // Lines that aren't named keep their tick, and an id that fits no line is passed over. Only a
  // checkType of 1 ticks; any other value takes the tick away.
  for (const line of cart.lines) if (ids.includes(line.id)) line.isTicked = Number(checkType) === 1;
  return undefined;
};

const tickAll: Change<Ticks> = (cart, { checkType }) => {
  for (const line of cart.lines) line.isTicked = Number(checkType) === 1;
  return undefined;
};

/** Without a list of lines everything goes. */
const remove: Change<Owner & { cartDeleteRequestData?: Partial<CartDeletion> }> = (cart, { cartDeleteRequestData }) => {
  if (!cartDeleteRequestData) {
    emptyCart(cart);
    return undefined;
  }
  const { productIdList = [], suitIdList = [], serveIdList = [] } = cartDeleteRequestData;
  // Products and packs are both lines with an id, so one set serves for the two lists.
  const gone = new Set([...productIdList, ...suitIdList].map(String));
  const services = new Set(serveIdList.map(String));
  cart.lines = cart.lines.filter(({ id }) => !gone.has(id));
  // A service may hang on the line itself or on a member of a pack, so both are searched among the
  // lines that remain.
  for (const line of cart.lines)
    for (const part of [line, ...(line.members ?? [])])
      part.services = part.services.filter(({ id }) => !services.has(id));
  return undefined;
};

const swapSku: Change<Owner & { oldSkuId: string; skuItem: CartSkuItem }> = (cart, { oldSkuId, skuItem }) => {
  // The id of a part is the line's id followed by its position: the second part of line "p7" is
  // "p71". It leads to the whole pack, which is then replaced.
  const old = lineOrPackBy(cart, oldSkuId);
  if (!old) return isGone;
  const place = placeOfCart(cart);
  const made = lineFrom(skuItem, place);
  if ('refusal' in made) return made.refusal;
  // What the contract has is ordered with its other services.
  const agreed = servicesIn(cart.contract?.code);
  if (made.line.services.some(({ skuId }) => agreed.includes(skuId))) return refused('合同已包含该服务，无需重复添加');
  const twin = twinOf(cart, { ...made.line, id: old.id });
  // If the cart already has a line like the new one, the two become one: 2 new pieces and 3 of the
  // twin make 5, and the stock is checked for 5.
  const num = made.line.num + (twin?.num ?? 0);
  const shortage = shortageOf(made.line, place, num);
  if (shortage) return refused(shortage);
  // The goods keep their place, and the promotions chosen for them as long as they are the same.
  const kept = old.skuId === made.line.skuId ? old : { id: old.id, isTicked: old.isTicked };
  // The order of the spreads matters: new data covers the old, then id, tick and the summed number
  // are set last. With other goods only id and tick survive, so a negotiated price isn't carried
  // over.
  const line: KeptLine = { ...kept, ...made.line, id: old.id, isTicked: old.isTicked, num };
  // The twin goes and the new line takes the exact position of the old one.
  cart.lines = cart.lines.filter((one) => one !== twin).map((one) => (one === old ? line : one));
  return undefined;
};

const negotiate: Change<Owner & { skuPrimaryId: string; price: number | string }> = (cart, params) => {
  const line = lineBy(cart, params.skuPrimaryId);
  // The bounds for a price come with the priced product, so a line that can't be priced is treated
  // as gone.
  const product = line && pricedLine(line, cart, placeOfCart(cart))?.line.product;
  if (!line || !product) return isGone;
  const price = Number(params.price);
  // A deposit cart gets a code of its own with this refusal; for other carts the spread of false
  // adds nothing.
  if (!isSum(price) || !isInBounds(price, product))
    return { ...refused('议价超出可议范围，请刷新后重试'), ...(cart.cartType === DEPOSIT && { code: '9007' }) };
  line.price = price;
  return undefined;
};

interface PromotionOfLine {
  id: string;
  /** Of the new kind. */
  newManUnitPromotion?: string | number | null;
  /** 600 and -600 take and leave the cash gift, 800 and -800 the discount on several pieces. */
  unitPromotion?: ReadonlyArray<string | number>;
  /**
   * Read only together with code 800. If it is empty there, the choice is cleared to undefined,
   * which differs from the NONE that -800 stores.
   */
  promotionId?: string | number | null;
}

interface PromotionChange extends Owner {
  promotionId?: string | number | null;
  cartChangePromotionProductRequestData: readonly PromotionOfLine[];
}

const choosePromotion: Change<PromotionChange> = (cart, { promotionId, cartChangePromotionProductRequestData }) => {
  for (const entry of cartChangePromotionProductRequestData) {
    const line = lineBy(cart, entry.id);
    if (!line) return isGone;
    const codes = (entry.unitPromotion ?? []).map(Number);
    for (const code of codes) {
      // The sign carries the decision: 600 sets the flag to false and -600 to true.
      if (Math.abs(code) === 600) line.hasNoCashGift = code < 0;
      if (code === 800) line.singleId = entry.promotionId ? String(entry.promotionId) : undefined;
      if (code === -800) line.singleId = String(NONE);
    }
    // An entry without codes is about the promotion of the new kind. Its own id goes before the
    // one for the whole request, and with neither the line gets NONE.
    if (!codes.length) line.promotionId = String(entry.newManUnitPromotion ?? promotionId ?? NONE);
  }
  return undefined;
};

interface GiftChoice extends Owner {
  cartSkuId?: string;
  promotionId?: string | number;
  newManPromotionId?: string | number | null;
  baseSkuItem: ReadonlyArray<{ skuId: string }>;
}

const chooseGifts: Change<GiftChoice> = (cart, { cartSkuId, promotionId, newManPromotionId, baseSkuItem }) => {
  const offer = sumOffers.find(({ id }) => id === String(newManPromotionId ?? promotionId));
  if (!offer) return refused('活动已结束');
  const chosen = baseSkuItem.map(({ skuId }) => String(skuId));
  // Fewer gifts than allowed are fine, and an empty list clears the earlier choice.
  if (chosen.length > offer.giftNum) return refused(`最多可选 ${offer.giftNum} 件赠品`);
  // GONE_GIFT is refused by name, whether or not it is among the gifts; so is any SKU that isn't.
  if (chosen.includes(GONE_GIFT) || chosen.some((skuId) => !gifts.some((gift) => gift.skuId === skuId)))
    return refused('赠品已赠完，请重新选择');
  if (offer.isOfLine && !lineBy(cart, cartSkuId)) return isGone;
  // An offer on a line keeps its gifts per line, any other once for the cart. A new choice
  // replaces the former under the same key.
  cart.gifts[giftKeyOf(offer.id, offer.isOfLine && cartSkuId)] = chosen;
  return undefined;
};

const moveTo: Change<Owner & { addressId?: string; locationId?: string }> = (
  cart,
  { userPin, addressId, locationId },
) => {
  const address = addressOf(userPin, addressId);
  if (addressId && !address) return refused('地址不存在');
  if (address && !isReached(address)) return refused('该地址暂不支持配送');
  // A request without an address id clears the address that was kept.
  cart.addressId = address?.addressId;
  const { provinceId, cityId, countyId, townId } = address ?? {};
  // An address decides the location, for example "1-2-3-4" from province to town. Without one the
  // location of the request counts, and failing that the old one stays.
  cart.locationId = address ? [provinceId, cityId, countyId, townId].join('-') : (locationId ?? cart.locationId);
  return undefined;
};

interface Delivery {
  skuUuid: string;
  deliveryType?: number | string | null;
}

const deliver: Change<Owner & { skuDeliveryList: Delivery | readonly Delivery[] }> = (cart, { skuDeliveryList }) => {
  const place = placeOfCart(cart);
  // A single delivery and a list of them are both accepted; `flat` makes them alike.
  for (const { skuUuid, deliveryType } of [skuDeliveryList].flat() as Delivery[]) {
    const line = lineBy(cart, skuUuid);
    const product = line && pricedLine(line, cart, place)?.line.product;
    if (!line || !product) return isGone;
    // Compared as text, but the product's own value is kept, so its type doesn't depend on how the
    // request wrote it.
    const type = product.availableDeliveryTypes?.find((one) => String(one) === String(deliveryType));
    if (type === undefined) return refused('请选择可用的配送方式');
    // Asks for the stock as if the new way of delivery were set already, since the line itself is
    // changed only afterwards.
    const shortage = shortageOf({ ...line, deliveryType: type }, place, line.num);
    if (shortage) return refused(shortage);
    line.deliveryType = type;
  }
  return undefined;
};

/** The operations that both cart services have. */
export function cartOperations(service: string, complete: Completion = (info) => info): GatewayFunctions {
  // Reads the information from the kept cart at the time of the call, so it has to come after the
  // change.
  const answer = (cart: KeptCart, call: Call): Answer => ({ data: complete(cartInfoOf(cart), cart, call) });
  /** Changes a customer's cart and answers the whole of it. */
  const changing =
    <P extends Owner>(change: Change<P>): Handler =>
    (params: P, call) => {
      if (!customerOf(params.userPin)) return refused('请先让顾客授权');
      // No refusal means success. Without a store for the caller, 0 is passed on as its id.
      const refusal = changeCart(params, storeOf(call)?.id ?? 0, (cart) => change(cart, params));
      return refusal ?? answer(cartOf(params) as KeptCart, call);
    };
  const operations: GatewayFunctions = {
    getAddCartItem: (request: CartAddition) => add(request, false),
    getCartInfo(owner: Owner & { externalOrderCode?: string }, call) {
      // Has to run before the cart is read, or the goods from a contract would be missing in this
      // answer.
      fillFromContract(owner, storeOf(call)?.id ?? 0);
      const cart = cartOf(owner);
      // A customer without a cart goes through an empty change, after which there is one to answer
      // with; the check for a known customer applies on this way too.
      return cart ? answer(cart, call) : changing(() => undefined)(owner, call);
    },
    changeSkuDelivery: changing(deliver),
    changeCartSku: changing(swapSku),
    checkProduct: changing(tick),
    checkAllProduct: changing(tickAll),
    deleteCart: changing(remove),
    changeSkuNum: changing(setNum),
    changeCartPrice: changing(negotiate),
    changePromotion: changing(choosePromotion),
    addGift: changing(chooseGifts),
    changeAddress: changing(moveTo),
    /** The negotiated prices go back to the customer, who no longer waits for them. */
    changePriceFinish({ cartId }: { cartId: string }) {
      if (!cartById(cartId)) return refused('购物车不存在，请刷新');
      // Compared as text again; parked entries of other carts stay.
      dropParked((one) => one.cartId === String(cartId));
      return { data: { cartId: String(cartId) } };
    },
  };
  // Puts the service in front of each name: with `app.cart`, setting a number becomes
  // `app.cart.changeSkuNum`.
  return Object.fromEntries(Object.entries(operations).map(([name, handler]) => [`${service}.${name}`, handler]));
}

export const cartOperationFunctions = cartOperations('app.cart');

export const cartFunctions: GatewayFunctions = {
  'app.cart.getPlanceCartItem': (request: CartAddition) => add(request, true),
  'app.cart.getQueryCartNum'(owner: Owner) {
    const cart = cartOf(owner);
    // Counts pieces, not lines: lines of 2 and 3 give 5. Without a cart the answer is 0 and a null
    // id, not a refusal.
    const quantity = cart?.lines.reduce((sum, { num }) => sum + num, 0) ?? 0;
    return { data: { quantity, cartId: cart?.id ?? null } };
  },
  /** The gifts of a promotion that a single line takes part in. */
  'app.cart.getFullGiftList'({ newPromoId }: { newPromoId: string | number }) {
    const offer = sumOffers.find(({ id }) => id === String(newPromoId));
    // An unknown promotion gives an empty list rather than an error.
    return { data: offer ? [{ promotionId: offer.id, optionalGiftNum: offer.giftNum, manGifts: gifts }] : [] };
  },
};
