/*
 * Calls the cart operations by name from the table of gateway functions and checks what they
 * answer. The store is opened anew before each test, and a test then fills a cart, changes it and
 * reads it back. Goods are picked by what a test needs of them, and expected prices come from the
 * product data, so that data may change as long as some goods still fit. Customer and kind of sale
 * have defaults, which a test overrides through the parameters.
 */
import { beforeEach, expect, it } from 'vitest';
import type { CartInfo, CartItem, CartLine, CartProduct, ParkedCartEntry } from '#/features/cart/cartRecords';
import { cents } from '../core/amounts';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { type Goods, mixedGoods } from '../product/data/goods';
import { placeOf, plusPriceAt, priceAt, sellOut } from '../product/data/goodsInStore';
import { promotionsOf, suitsOf } from '../product/data/goodsOffers';
import { landingServicesOf, servicesOf } from '../product/data/goodsServices';
import { hindranceOf } from './data/cartsGoods';

const owner = { userPin: 'pei_xing', cartType: 0 };
const hangzhou = '330000-330100-330108-330108001';
const place = placeOf({ shopId: 1001 });

beforeEach(() => openStore());

/**
 * The pin is whoever serves, while userPin in the parameters is the customer. Parameters are
 * spread after the owner, so a test can put another customer or kind of sale in its place. An
 * unknown operation gives undefined instead of throwing.
 */
async function ask(operation: string, params: object = {}, pin = 'lin_xia') {
  const call = { functionId: '', pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[`app.cart.${operation}`]?.({ ...owner, ...params }, call)) as Answer;
}
/**
 * The cast holds for operations that answer with a cart; refusals are checked through ask, which
 * keeps success and code.
 */
const change = async (operation: string, params: object = {}) => (await ask(operation, params)).data as CartInfo;

/**
 * Takes the first goods that fit. The cast hides a miss, so each kind asked for needs goods of the
 * store's own that can be sold at store 1001.
 */
const pick = (kindId: string, fits: (goods: Goods) => boolean = () => true) =>
  mixedGoods().find(
    (one) => one.kindId === kindId && !one.isOfMerchant && !hindranceOf(one, place) && fits(one),
  ) as Goods;

const itemOf = (goods: Goods, num = 1, more: Partial<CartItem> = {}) => ({
  baseSkuItem: { skuId: goods.skuId, itemType: 1, num, deliveryType: 1, ...more },
});
const add = (goods: Goods, num = 1, more: Partial<CartItem> = {}) =>
  ask('getAddCartItem', { shopId: 1001, locationId: hangzhou, skuItem: itemOf(goods, num, more) });

/**
 * Lines that share a promotion lie inside a manSuit, so they are unwrapped until just goods, packs
 * and sets are left. A cart without lines gives an empty list.
 */
const flat = (lines: CartInfo['productInfos']): CartLine[] =>
  (lines ?? []).flatMap((line) => (line.manSuit ? flat(line.manSuit.productInfoVOList) : [line]));
const productOf = (info: CartInfo, { skuId }: Goods) =>
  flat(info.productInfos).find(({ product }) => product?.skuId === skuId)?.product as CartProduct;

const kettle = pick('1203');
const bringsGifts = (goods: Goods) => promotionsOf(goods, place, 1).some(({ giftPromInfoVos }) => giftPromInfoVos);
/**
 * One piece has to reach the 3000 that offer 6101 asks for, and gifts have to come with it: the
 * tests of promotions and of services rest on both.
 */
const washer = pick('1101', (one) => one.price >= 3299 && bringsGifts(one));

it('keeps one cart for each customer and kind of sale, whoever serves them', async () => {
  await add(kettle);
  await add(kettle, 2);
  await ask('getAddCartItem', { cartType: 3, shopId: 1001, skuItem: itemOf(washer) }, 'zhou_yuan');
  // The second clerk sees the 1 + 2 pieces that the first one added, and not the washer, which
  // went into the cart of kind 3.
  expect(await ask('getQueryCartNum', {}, 'zhou_yuan')).toMatchObject({ data: { quantity: 3 } });
  expect(await ask('getQueryCartNum', { cartType: 3 })).toMatchObject({ data: { quantity: 1 } });
  expect(await ask('getQueryCartNum', { userPin: 'mo_bei' })).toMatchObject({ data: { quantity: 0 } });
  // A deposit is for one piece.
  const deposit = { cartType: 1, shopId: 1001, skuItem: itemOf(washer) };
  // The same deposit is asked for twice, and the cart still holds one piece.
  for (const request of [deposit, deposit]) await ask('getAddCartItem', request);
  expect(await ask('getQueryCartNum', { cartType: 1 })).toMatchObject({ data: { quantity: 1 } });
  // The kettle is one line of three pieces: selectedCount counts it once, while the sum takes its
  // price three times.
  const info = await change('getCartInfo');
  expect(info).toMatchObject({ selectedCount: 1, locationId: hangzhou, locationName: '浙江省-杭州市-滨江区-西兴街道' });
  expect(info.totalPrice).toBe(Number(productOf(info, kettle).showPrice) * 3);
});

it("leaves nothing of a customer in an emptied cart, however it was emptied: a till's next one has the same", async () => {
  const to = { locationId: '330000-330100-330106-330106010', addressId: addressesOf('su_wan')[1]?.addressId };
  const su_wan = { userPin: 'su_wan' };
  // Reads the cart again, since the answer to a deletion alone wouldn't show what was kept.
  const isNobodys = async () => {
    const { addressId, locationId, productInfos } = await change('getCartInfo', su_wan);
    return [addressId, locationId, productInfos];
  };
  await ask('changeAddress', { ...su_wan, ...to });
  const { productInfos } = await change('getCartInfo', su_wan);
  // A line has its id on its product, its pack or its set, whichever it is. Were one kind left
  // out, its lines would stay and the cart wouldn't be empty.
  const ids = flat(productInfos).flatMap(({ product, suit, vsSuit }) => String((product ?? suit ?? vsSuit)?.id));
  const last = await change('deleteCart', { ...su_wan, cartDeleteRequestData: { productIdList: ids } });
  expect([last.addressId, last.locationId]).toEqual([null, '']);
  expect(await isNobodys()).toEqual([null, '', []]);
  // The cart has no lines by now, so changeCart, which clears a cart when its last line goes, has
  // nothing to notice. The address must go all the same.
  await ask('changeAddress', { ...su_wan, ...to });
  await ask('deleteCart', su_wan);
  expect(await isNobodys()).toEqual([null, '', []]);
});

it('sells what has to be installed with its delivery', async () => {
  const cooler = pick('1104');
  const [delivery] = landingServicesOf(cooler);
  // serviceOf looks among the warranties first and then among the landing services, comparing ids
  // as strings. The name and charge of the delivery become those of the service in the cart.
  await add(cooler, 1, { relationSkus: [{ skuId: String(delivery?.id), itemType: 5, num: 1 }] });
  const { serviceSkuList } = productOf(await change('getCartInfo'), cooler);
  expect(serviceSkuList).toMatchObject([{ name: delivery?.name, price: delivery?.charge }]);
});

it.each([
  ['su_wan', plusPriceAt],
  ['pei_xing', priceAt],
])('lets gold members pay their own price, and nobody else: %s', async (userPin, priceFor) => {
  // Goods without a price for gold members give null here and would leave nothing to compare for
  // the first customer.
  const goods = pick('1203', (one) => plusPriceAt(one, place) !== null);
  await ask('getAddCartItem', { userPin, shopId: 1001, skuItem: itemOf(goods) });
  expect(productOf(await change('getCartInfo', { userPin }), goods).price).toBe(priceFor(goods, place));
});

it('counts services, takes them out by their own id, and refuses those of other goods', async () => {
  const [service] = servicesOf(washer)[0]?.fds ?? [];
  const relationSkus = [{ skuId: service?.bs ?? '', itemType: 5, num: 1 }];
  // The service belongs to the washer, so the kettle is refused together with it.
  expect(await add(kettle, 1, { relationSkus })).toMatchObject({ success: false, code: '9002' });
  // One service is asked for with two washers, and the cart makes it two: services and gifts
  // follow the pieces of their line.
  await add(washer, 2, { relationSkus });
  const before = await change('getCartInfo');
  const { serviceSkuList, giftList } = productOf(before, washer);
  const [bought] = serviceSkuList ?? [];
  expect(bought).toMatchObject({ num: 2, price: service?.p });
  expect(giftList?.map(({ num }) => num)).toEqual([2, 2]);
  // The list wants the id that the service got in the cart, not its sku. Both pieces go at once,
  // so the sum falls by twice the price.
  const after = await change('deleteCart', { cartDeleteRequestData: { serveIdList: [bought?.id] } });
  expect(Number(before.totalPrice) - Number(after.totalPrice)).toBe(Number(service?.p) * 2);
});

it('empties the cart only when no list of lines comes', async () => {
  await add(kettle);
  // Empty lists name no lines, so nothing is deleted; a request without any lists means the whole
  // cart. Mixing the two up would empty a cart by accident.
  const nothing = { productIdList: [], suitIdList: [], serveIdList: [], promotionRequestData: [] };
  expect(flat((await change('deleteCart', { cartDeleteRequestData: nothing })).productInfos)).toHaveLength(1);
  expect((await change('deleteCart')).productInfos).toEqual([]);
});

it('refuses what the stock or good sense forbids, and changes nothing then', async () => {
  await add(kettle);
  const { id } = productOf(await change('getCartInfo'), kettle);
  // Zero, a negative number, a fraction and far more than the stock has. The count is read again
  // at the end to show that it is still 1.
  for (const num of [0, -1, 1.5, 100_000])
    expect(await ask('changeSkuNum', { skuId: id, num, productType: 1 })).toMatchObject({ success: false });
  expect(await ask('changeSkuNum', { skuId: 'gone', num: 1 })).toMatchObject({ success: false });
  expect(await add(kettle, 100_000)).toMatchObject({ success: false });
  // Without this refusal, carts.ts would turn the missing pin into the key "null 0" and keep a
  // cart under it.
  expect(await ask('getAddCartItem', { userPin: null, skuItem: itemOf(kettle) })).toMatchObject({ success: false });
  expect(productOf(await change('getCartInfo'), kettle).num).toBe(1);
});

it('leaves sold-out goods in the cart, out of the sum', async () => {
  await add(kettle);
  await add(washer);
  // Sold out after it was added, so the kettle's line is already there when the cart is read.
  sellOut(kettle.skuId);
  const info = await change('getCartInfo');
  expect(info.unusableProducts).toContainEqual({ skuId: kettle.skuId, type: 0 });
  expect(info.selectedCount).toBe(1);
  expect(await add(kettle)).toMatchObject({ success: false, code: '9001' });
  // With several goods in one request, those that can be sold still go in, and the answer names
  // just them.
  const both = await ask('getAddCartItem', { skuItems: [itemOf(kettle), itemOf(washer)] });
  expect(both).toMatchObject({ data: { successSkuIds: [washer.skuId] } });
});

it('takes a promotion off the sum once it is reached, and not without taking part', async () => {
  await add(washer);
  // Without parameters it reads the cart, with them it changes the promotion, so both states are
  // compared in the same shape.
  const group = async (params?: object) =>
    (params ? await change('changePromotion', params) : await change('getCartInfo')) as CartInfo;
  const joined = await group();
  expect(joined.productInfos?.[0]?.manSuit).toMatchObject({ promotionId: '6101', hasSelectedSku: true });
  const { id } = productOf(joined, washer);
  // No offer has the id -300, so sumOfferOf finds none and the line leaves its group. The sum
  // rises by the 200 that offer 6101 took off.
  const alone = await group({ promotionId: -300, cartChangePromotionProductRequestData: [{ id, productType: 1 }] });
  expect(alone.productInfos?.[0]?.productType).toBe(1);
  expect(Number(alone.totalPrice) - Number(joined.totalPrice)).toBe(200);
});

it('offers gifts once the sum is reached, no more than the promotion has', async () => {
  // At 400 or more the cooker fits offer 6102, and below 900 one piece stays under the 1000 it
  // needs. Five pieces come to at least 2000 by list price.
  const cooker = pick('1201', ({ price }) => price >= 400 && price < 900);
  await add(cooker);
  expect((await change('getCartInfo')).productInfos?.[0]?.manSuit?.manGifts).toEqual([]);
  await add(cooker, 4);
  const [line] = (await change('getCartInfo')).productInfos ?? [];
  const gifts = line?.manSuit?.manGifts ?? [];
  const choose = (...places: number[]) =>
    ask('addGift', { promotionId: '6102', baseSkuItem: places.map((at) => ({ skuId: gifts[at]?.skuId })) });
  // The offer allows two gifts, so three are refused. Of the four on offer, the first and third
  // are then chosen: state 2 marks those, 1 the rest.
  expect(await choose(0, 1, 2)).toMatchObject({ success: false });
  const { productInfos } = (await choose(0, 2)).data as CartInfo;
  const states = productInfos?.[0]?.manSuit?.manGifts?.map(({ giftSelectState }) => giftSelectState);
  expect(states).toEqual([2, 1, 2, 1]);
});

it('sells a discount pack at its own price', async () => {
  const goods = pick('1101', (one) => (suitsOf(one, place).packList?.length ?? 0) > 0);
  const [pack] = suitsOf(goods, place).packList ?? [];
  // The goods themselves come last, after the pool of the pack. The cart has to keep this order,
  // as the skus are compared one by one.
  const members = [...(pack?.poolList ?? []), goods].map(({ skuId }) => ({ skuId, itemType: 1, num: 1 }));
  const baseSkuItem = { skuId: pack?.packId, itemType: 2, num: 1 };
  await ask('getAddCartItem', {
    shopId: 1001,
    skuItem: { suitPromoId: pack?.packId, baseSkuItem, relationSkus: members },
  });
  const info = await change('getCartInfo');
  const products = info.productInfos?.[0]?.suit?.productSets ?? [];
  expect(products.map(({ skuId }) => skuId)).toEqual(members.map((one) => one.skuId));
  expect(info.totalPrice).toBe(pack?.packPromotionPrice);
  // The pack's price is shared out among its members. The shares are rounded after adding, since a
  // sum of fractions can miss the price by a hair.
  expect(cents(products.reduce((sum, { showPrice }) => sum + Number(showPrice), 0))).toBe(pack?.packPromotionPrice);
});

it.each([
  [0, 'lowPrice', 'highPrice', '2010250'],
  [1, 'depositLowPrice', 'depositHighPrice', '9007'],
] as const)('takes a negotiated price for cart %i from %s to %s, or answers %s', async (cartType, low, high, code) => {
  await ask('getAddCartItem', { cartType, shopId: 1001, skuItem: itemOf(kettle) });
  const { id, [low]: lowest, [high]: highest } = productOf(await change('getCartInfo', { cartType }), kettle);
  const offer = (price: unknown) => ask('changeCartPrice', { cartType, skuPrimaryId: id, price: String(price) });
  // One below the lowest, one above the highest, and no number at all. The lowest price itself is
  // still accepted, so the range includes its ends.
  for (const price of [Number(lowest) - 1, Number(highest) + 1, 'x'])
    expect(await offer(price)).toMatchObject({ success: false, code });
  expect((await offer(lowest)).data).toMatchObject({ totalPrice: Number(lowest) });
});

it('delivers only to where the vans go, and only to the customer', async () => {
  const own = { userPin: 'su_wan' };
  expect(await ask('changeAddress', { ...own, addressId: '70003' })).toMatchObject({ success: false });
  expect(await ask('changeAddress', { ...own, addressId: '70011' })).toMatchObject({ success: false });
  // Just an addressId is sent, so the location name in the answer has to be found from the
  // address.
  const moved = await change('changeAddress', { ...own, addressId: '70002' });
  expect(moved).toMatchObject({ addressId: '70002', locationName: '浙江省-杭州市-西湖区-古荡街道' });
});

it('parks a cart, finds it again with the goods that it costs, and deletes it', async () => {
  await add(washer);
  // What is ordered at once is the only thing chosen.
  await ask('getPlanceCartItem', { shopId: 1001, locationId: hangzhou, skuItem: itemOf(kettle) });
  const { id: cartId } = await change('getCartInfo');
  const parkedCart = {
    customerName: '老裴',
    customerPhone: '13900000109',
    customerPin: 'pei_xing',
    cartId,
    remark: '等安装师傅回电',
    areaCode: '0086',
  };
  // The cart is another customer's, so it can't be parked under this pin.
  const others = { ...parkedCart, customerPin: 'mo_bei' };
  expect(await ask('addCartIntent', others)).toMatchObject({ success: false });
  await ask('addCartIntent', parkedCart);
  // Nobody is asked when a sale just ends: what was typed stays.
  await ask('addCartIntent', { ...parkedCart, customerName: '顾客', remark: '', areaCode: undefined });
  const list = async (query: object) => {
    // This operation answers with a raw response, so its text is read as it is sent. That also
    // shows that the full phone number is nowhere in it.
    const text = await ((await ask('cartIntent.getCartIntentList', query)) as unknown as Response).text();
    expect(text).not.toContain('13900000109');
    // The ids are larger than a number can hold exactly: 9007199254740993 would be parsed as
    // 9007199254740992. Quotes around the digits keep them as text, and the deletion below needs
    // the exact id.
    return JSON.parse(text.replace(/"id":(\d+)/g, '"id":"$1"')).data as ParkedCartEntry[];
  };
  const found = await list({ customerName: '裴' });
  expect(found).toMatchObject([{ cartId, remark: '等安装师傅回电', areaCode: '0086' }]);
  // The name typed when parking doesn't contain these two characters, so the search has to look
  // further than that name.
  expect(await list({ customerName: '裴行' })).toEqual(found);
  // The washer is still in the cart but no longer ticked, so the parked entry lists the kettle
  // alone.
  expect(found).toMatchObject([{ customerPhone: '139****0109', skuList: [{ skuId: kettle.skuId, num: 1 }] }]);
  expect(Number.isSafeInteger(Number(found[0]?.id))).toBe(false);
  expect(await list({ cartType: 9, customerPhone: '13900000103' })).toMatchObject([{ customerPin: 'ye_zhiqiu' }]);
  await ask('cartIntent.deleteCartIntent', { id: found[0]?.id });
  expect(await list({ customerName: '裴' })).toEqual([]);
  // Deleting the parked entry takes the goods out of the cart too.
  expect((await change('getCartInfo')).productInfos).toEqual([]);
});
