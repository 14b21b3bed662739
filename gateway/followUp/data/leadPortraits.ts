/*
 * Puts together what staff can read about a customer before calling. `portraitOf` joins the
 * `people` table with the address, cart, sold orders and paid deposits, and fills in visits
 * elsewhere and a probability with `dice`. Products flow from `wishes` through `goodsBySku` into
 * the product list and the kinds, while money flows from `spent` through `purses` into the buying
 * power.
 */
import dayjs from 'dayjs';
import { type FollowUpRecord, SourceTypeEnum, type WantedProduct } from '#/features/followUp/followUpRecords';
import { cartOf } from '../../cart/data/carts';
import { addressesOf } from '../../customer/data/customerAddresses';
import { customerOf, customers, levelOf } from '../../customer/data/customers';
import { allDeposits } from '../../deposit/data/deposits';
import { isSold } from '../../home/data/figures';
import { allOrders } from '../../order/data/orders';
import { dice, goodsBySku, kindOf } from '../../product/data/goods';

const { QKZH, ZZYY } = SourceTypeEnum;

/** Sex, age, and where somebody lives. */
const people: Readonly<Record<string, readonly [sex: string, age: string, estateType?: string, estate?: string]>> = {
  su_wan: ['0', '3', '改善型小区', '云栖里'],
  lu_chen: ['1', '2', '公寓', '西兴小筑'],
  ye_zhiqiu: ['0', '4', '改善型小区', '五常雅苑'],
  meng_lan: ['0', '6', '老旧小区'],
  bai_yu: ['1', '3'],
  wen_jing: ['0', '5', '学区房', '延安里'],
  cen_yang: ['1', '4', '高端住宅', '世纪华庭'],
  pei_xing: ['1', '2'],
  jian_ning: ['0', '3', '新交付小区', '文三新居'],
  mo_bei: ['1', '2'],
  song_ci: ['1', '5', '高端住宅'],
  ho_ka_yan: ['0', '3', '屋苑', '旺角中心'],
  lam_tsz_kit: ['1', '4'],
  chan_wing_sze: ['0', '2'],
};

/**
 * A pin that is not in `people` yields four undefined fields, and the shorter rows leave the
 * estate undefined.
 */
export function personOf(customerPin: string) {
  const [sex, age, housingEstateTypeName, housingEstateName] = people[customerPin] ?? [];
  return { sex, age, housingEstateTypeName, housingEstateName };
}

/** Stores of others, by the area code of their customers. */
const others: Readonly<Record<string, readonly string[]>> = {
  '0086': ['银泉电器滨江店', '大家居生活广场城西旗舰店', '诚品家电文三店', '江南电器城'],
  '0852': ['港灣電器旺角店', '家匯電器沙田店'],
};

const MOST_VISITS = 13;

/**
 * Each further visit starts three days earlier: the third, at index 2, lies 2 * 3 + 1 = 7 days
 * back plus what the dice add. Without stores for an area code the day is still given and the
 * store is undefined.
 */
const visitsOf = (at: number, stores: readonly string[] = []) =>
  Array.from({ length: dice(MOST_VISITS, at, 3) }, (_, visit) => ({
    visitDate: dayjs()
      .subtract(visit * 3 + dice(3, at, visit) + 1, 'day')
      .format('YYYY-MM-DD'),
    visitStore: stores[dice(stores.length, at, visit, 8)],
  }));

/**
 * An array, so that `flatMap` leaves out a sku for which no goods are found.
 */
const wanted = (skuId: string): WantedProduct[] => {
  const goods = goodsBySku(skuId);
  return goods ? [{ skuId, skuName: goods.name, skuImage: goods.picture }] : [];
};

/** In yuan, what somebody has spent who buys like this; the first is the best. */
const purses = [30_000, 12_000, 4000, 0];

/** What is known about a customer before they are called. They were found because of a product. */
export function portraitOf(customerPin: string, sourceType: number, foundBy = ''): Partial<FollowUpRecord> {
  // The position goes into the dice for this customer, so visits and probability depend on the
  // order of `customers`.
  const at = customers.findIndex(({ pin }) => pin === customerPin);
  const customer = customerOf(customerPin);
  const [home] = addressesOf(customerPin);
  const orders = allOrders().filter((order) => order.userPin === customerPin && isSold(order));
  const deposits = allDeposits().filter((deposit) => deposit.customerPin === customerPin && deposit.payTime);
  const bought = orders.flatMap(({ lines }) => lines.filter(({ kind }) => kind === 'goods').map(({ skuId }) => skuId));
  const inCart = cartOf({ userPin: customerPin })?.lines.map(({ skuId }) => skuId) ?? [];
  const paidAhead = deposits.flatMap(({ goods }) => goods.map(({ skuCode }) => skuCode));
  // The product they were found by comes first and duplicates fall away. Whatever was bought is no
  // longer a wish, but the next lines still count its kind, after those of the wishes.
  const wishes = [...new Set([foundBy, ...inCart, ...paidAhead])].filter((skuId) => !bought.includes(skuId));
  const products = wishes.flatMap(wanted);
  const kinds = [...wishes, ...bought].flatMap((skuId) => goodsBySku(skuId) ?? []).map((goods) => kindOf(goods).name);
  const spent = orders.reduce((sum, { toPay }) => sum + toPay, 0);
  // An order with both a promotion and a coupon counts once. One reduced order of three gives 1 +
  // round(4 / 3) = 2 below, and all three give 5; without orders the level is -1.
  const reduced = orders.filter(({ off }) => off.promotion || off.coupon).length;
  // The limits fall, so the first one exceeded is the best that fits: 15,000 gives 2, and exactly
  // 12,000 gives 3 because the limit itself is not enough. Nothing spent gives 0, which becomes
  // undefined below.
  const power = purses.findIndex((least) => spent > least) + 1;
  return {
    ...personOf(customerPin),
    provinceName: home?.provinceName,
    cityName: home?.cityName,
    areaName: home?.countyName,
    streetName: home?.townName,
    isLoginVexaMini: !customer?.isOfStore,
    userTypeNameList: customer && [
      ...levelOf(customer).userTypeNameList,
      ...(orders.length > 1 ? ['回头客'] : []),
      ...(deposits.length ? ['已付订金'] : []),
    ],
    // One place counts from the best purse, another from the poorest: where both show, only the middle reads the same.
    buyPower: !power ? undefined : sourceType === QKZH ? '3' : String(power),
    promotionLevel: orders.length ? 1 + Math.round((4 * reduced) / orders.length) : -1,
    modelProb: (0.6 + dice(39, at, 4) / 100).toFixed(2),
    thdList: visitsOf(at, others[customer?.areaCode ?? '']),
    intentCateList: [...new Set(kinds)].slice(0, 4).map((cateName) => ({ cateName })),
    ...(sourceType === ZZYY
      ? { vexaSkuName: goodsBySku(foundBy)?.name }
      : products.length > 0 && { skuList: products }),
  };
}
