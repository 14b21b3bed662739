/*
 * Puts goods into a kept cart and answers with the first line's id and the skus that went in.
 * `add` settles the cart's shop and region first, then hands the requested items one after another
 * to `put`, which builds a line with `lineFrom`, looks for its twin and checks the stock before it
 * touches `cart.lines`. Failures travel as ready-made answers under `refusal`, so one refused item
 * doesn't stop the others.
 */
import type { AddedGoods, CartAddition, CartItem, CartSkuItem } from '#/features/cart/cartRecords';
import { cartItemTypes } from '#/features/cart/cartRecords';
import type { Answer } from '../core/types';
import { addressOf } from '../customer/data/customerAddresses';
import { customerOf } from '../customer/data/customers';
import { goodsBySku, isSet } from '../product/data/goods';
import type { Place } from '../product/data/goodsInStore';
import { DEPOSIT, goodsOfLine, placeOfCart, shortageOf } from './cartLine';
import { changeCart, nextId } from './data/carts';
import { hindranceOf, packOf, serviceOf } from './data/cartsGoods';
import type { KeptCart, KeptLine, KeptService } from './data/keptCart';

const refuse = (code: string, message: string): Answer => ({ success: false, code, message });
const cannotBeAdded = refuse('9001', '商品暂不可售，无法加入购物车');
const wrongService = refuse('9002', '服务商品已失效');

export const refused = (message: string): Answer => refuse('2010250', message);

/**
 * Undefined means that a service isn't offered for these goods, an empty list that none was asked
 * for. Callers must keep the two apart, since undefined refuses the whole line.
 */
function servicesFrom(items: readonly CartItem[] | undefined, skuId: string): KeptService[] | undefined {
  const goods = goodsBySku(skuId);
  const services = (items ?? []).filter(({ itemType }) => itemType === cartItemTypes.service);
  if (services.some((service) => !goods || !serviceOf(goods, String(service.skuId)))) return undefined;
  return services.map((service) => ({ id: nextId(), skuId: String(service.skuId) }));
}

/** The line that a request describes, or why there can't be one. */
export function lineFrom(item: CartSkuItem, place: Place): { line: KeptLine } | { refusal: Answer } {
  const { baseSkuItem: base, relationSkus = [] } = item;
  const skuId = String(base?.skuId ?? '');
  const isPack = base?.itemType === cartItemTypes.suit;
  const goods = goodsBySku(skuId);
  // For a pack it is enough that `packOf` finds it at this place; other goods must exist and have
  // no hindrance there.
  if (isPack ? !packOf(skuId, place) : !goods || hindranceOf(goods, place)) return { refusal: cannotBeAdded };
  const services = isPack ? [] : servicesFrom(base.relationSkus, skuId);
  const members = relationSkus.map((one) => ({
    skuId: String(one.skuId),
    services: servicesFrom(one.relationSkus, String(one.skuId)),
  }));
  if (!services || members.some((member) => !member.services)) return { refusal: wrongService };
  // Item type 2 is a pack, 4 a set and 1 a single sku; pricing branches on these numbers. The cast
  // of `members` holds because a member without a service list was refused above.
  const line: KeptLine = {
    id: nextId(),
    itemType: isPack ? 2 : goods && isSet(goods) ? 4 : 1,
    skuId,
    num: Number(base.num),
    isTicked: true,
    ...(base.deliveryType != null && { deliveryType: Number(base.deliveryType) }),
    services,
    ...(isPack && { members: members as KeptLine['members'] }),
  };
  // `Number` turns a missing or garbled count into NaN, which is refused here together with 0, -1
  // and 1.5.
  return Number.isInteger(line.num) && line.num > 0 ? { line } : { refusal: refused('数量不正确') };
}

const sameServices = (a: KeptLine, b: KeptLine) => {
  // Sorting makes the order of services irrelevant: b, a and a, b both give "a,b". The bar keeps a
  // service of the line apart from one of a member, so "a|" and "|a" differ.
  const idsOf = ({ services, members = [] }: KeptLine) =>
    [services, ...members.map((member) => member.services)]
      .map((list) => list.map(({ skuId }) => skuId).sort())
      .join('|');
  return idsOf(a) === idsOf(b);
};

/** The same goods with the same services make one line. */
export const twinOf = (cart: KeptCart, line: KeptLine): KeptLine | undefined =>
  cart.lines.find(
    (one) =>
      one.id !== line.id && one.skuId === line.skuId && one.itemType === line.itemType && sameServices(one, line),
  );

interface Put {
  isForNow: boolean;
}

/** Puts one thing into the cart. What is ordered at once comes in just that number. */
function put(cart: KeptCart, item: CartSkuItem, { isForNow }: Put): { line: KeptLine } | { refusal: Answer } {
  const place = placeOfCart(cart);
  const made = lineFrom(item, place);
  if ('refusal' in made) return made;
  const twin = twinOf(cart, made.line);
  // A deposit is for one piece, however often it is asked for.
  const addsUp = !isForNow && cart.cartType !== DEPOSIT;
  // With 2 in the cart and 3 more asked for, 5 are checked against the stock; ordered at once, it
  // is 3. The check comes before any change, so a refusal leaves the twin as it was.
  const num = made.line.num + (twin && addsUp ? twin.num : 0);
  const shortage = shortageOf(made.line, place, num);
  if (shortage) return { refusal: refused(shortage) };
  if (!twin) {
    cart.lines.unshift(made.line);
    return made;
  }
  // The twin keeps its id and its place in the cart, and its delivery type too unless the request
  // names one.
  Object.assign(twin, { num, isTicked: true, deliveryType: made.line.deliveryType ?? twin.deliveryType });
  return { line: twin };
}

/** Adds goods. Of several, those that can be had go in. */
export function add(request: CartAddition, isForNow: boolean): Answer {
  const { userPin, cartType, shopId, locationId, addressId, cartConditions } = request;
  if (!customerOf(userPin)) return refused('请先让顾客授权');
  const items = request.skuItems ?? (request.skuItem ? [request.skuItem] : []);
  return changeCart({ userPin, cartType }, Number(shopId ?? 0), (cart) => {
    // Shop and region must be set before `put` runs, because it derives the place for stock and
    // hindrances from the cart.
    if (shopId) cart.shopId = Number(shopId);
    if (locationId) {
      cart.locationId = locationId;
      cart.addressId = addressOf(userPin, addressId)?.addressId;
    }
    if (Array.isArray(cartConditions) && cartConditions.includes('resultShop')) cart.namesMerchants = true;
    // Items go in by order of the request, so a later one finds an earlier one of the same kind as
    // its twin.
    const results = items.map((item) => put(cart, item, { isForNow }));
    const lines = results.flatMap((result) => ('line' in result ? [result.line] : []));
    const [refusal] = results.flatMap((result) => ('refusal' in result ? [result.refusal] : []));
    if (!lines.length) return refusal ?? cannotBeAdded;
    // Ordering at once unticks whatever else is in the cart, so that just these lines count in the
    // sum.
    if (isForNow) for (const line of cart.lines) line.isTicked = lines.includes(line);
    const place = placeOfCart(cart);
    const successSkuIds = lines.map((line) =>
      line.itemType === 2 ? line.skuId : (goodsOfLine(line, place)?.skuId ?? ''),
    );
    return { data: { id: lines[0]?.id, successSkuIds } satisfies AddedGoods };
  });
}
