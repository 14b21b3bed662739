/*
 * Crosses `teams` with `plans` to make the contracts the demo opens with, then turns the goods
 * ordered under them into completed orders. Each team takes the plans from index `from` on, so one
 * plan gives a contract in several teams. Goods, prices and codes come from a plan's position and
 * its team, through a seed and `dice`. `begunContractOrders` builds the contracts afresh and joins
 * its orders to them by contract code, so both functions depend on the order of `teams` and
 * `plans`.
 */
import dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { OPEN_FOR as DAY, openMinutesAgo } from '../../core/demoStart';
import { addressesOf } from '../../customer/data/customerAddresses';
import type { Order, SoldLine } from '../../order/data/orderRecords';
import { allGoods, dice, PICTURES } from '../../product/data/goods';
import { isSoldOut, obstacleOf, placeOf, priceAt } from '../../product/data/goodsInStore';
import type { Contract, ContractLine, ContractPlace } from './contractRecords';
import { homeServiceBy } from './homeServices';

/**
 * `begunContractOrders` parses text in this format back with `dayjs`, so it has to stay readable
 * to it.
 */
const TIME = 'YYYY-MM-DD HH:mm:ss';

/**
 * The code is a kind of goods in a plan's `goods`, but a `productCode` of `homeServices` in its
 * `services`.
 */
type Amount = readonly [code: string, num: number];

/**
 * The picked fields go into the contract unchanged; the others are instructions that
 * `begunContracts` works out.
 */
interface Plan extends Pick<Contract, 'isDamaged' | 'orderedServices' | 'orderedGoods'> {
  userPin: string;
  /** So many days ago. */
  ago: number;
  /** Kinds of goods. */
  goods?: readonly Amount[];
  services?: readonly Amount[];
  /**
   * Without one the contract is "agreed".
   */
  state?: Contract['state'];
  /** In so many days the work begins. */
  startsIn?: number;
  /**
   * Makes `placeFor` lay the old town over the address; the flag itself stays out of the contract.
   */
  isOfClosedStreet?: boolean;
}

const climate: readonly Amount[] = [
  ['1104', 3],
  ['1304', 2],
];
const kitchen: readonly Amount[] = [
  ['1204', 1],
  ['1205', 1],
  ['1202', 1],
];
/**
 * Holds all of `climate` too, so `cooling` suits both: its three installations match the three
 * units of kind 1104.
 */
const wholeHome: readonly Amount[] = [...climate, ['1102', 1], ['1101', 1]];
const cooling: readonly Amount[] = [
  ['QS1101', 1],
  ['QS1102', 3],
  ['QS1104', 3],
];
const water: readonly Amount[] = [
  ['QS1302', 1],
  ['QS1301', 1],
];
const air: readonly Amount[] = [
  ['QS1501', 1],
  ['QS1502', 2],
];

/** The newest first. */
const plans: readonly Plan[] = [
  { userPin: 'jian_ning', ago: 0, goods: wholeHome, services: cooling, state: 'waiting' },
  { userPin: 'su_wan', ago: 1, goods: climate, services: cooling, startsIn: 20 },
  { userPin: 'lu_chen', ago: 2, goods: kitchen, services: water },
  { userPin: 'cen_yang', ago: 3, goods: climate, services: air, orderedServices: 'unpaid', startsIn: 12 },
  { userPin: 'wen_jing', ago: 5, goods: kitchen, services: water, isDamaged: true },
  { userPin: 'qingfeng', ago: 8, goods: wholeHome, services: cooling, orderedServices: 'transfer', startsIn: 30 },
  { userPin: 'su_wan', ago: 12, goods: kitchen, services: air, orderedGoods: 'first', orderedServices: 'fulfilment' },
  { userPin: 'jian_ning', ago: 15, services: water, isOfClosedStreet: true },
  { userPin: 'lu_chen', ago: 21, goods: climate, services: cooling, orderedServices: 'completion' },
  { userPin: 'cen_yang', ago: 26, goods: kitchen, orderedGoods: 'all' },
  { userPin: 'wen_jing', ago: 33, goods: wholeHome, services: air, state: 'cancelled' },
  {
    userPin: 'qingfeng',
    ago: 40,
    goods: climate,
    services: cooling,
    orderedGoods: 'all',
    orderedServices: 'completed',
  },
  { userPin: 'jian_ning', ago: 47, goods: kitchen, orderedGoods: 'all' },
  { userPin: 'su_wan', ago: 60, goods: kitchen, services: water, orderedServices: 'cancelled' },
];

/** Who makes contracts, and who looks after them; each has more of the plans than the next. */
const teams = [
  { tenant: 'F0', shopId: 1001, staffPin: 'lin_xia', managerPin: 'zhou_yuan', from: 0 },
  { tenant: 'F0', shopId: 1001, staffPin: 'zhou_yuan', managerPin: 'lin_xia', from: 8 },
  { tenant: 'F0', shopId: 1001, staffPin: 'tang_li', managerPin: 'zhou_yuan', from: 9 },
  { tenant: 'F0', shopId: 1002, staffPin: 'gu_wei', managerPin: 'jiang_yifan', from: 5 },
] as const;

/**
 * Gives one line or none, so that `flatMap` simply leaves out a kind of which the store has
 * nothing fit to sell.
 */
function goodsLine([kindId, num]: Amount, shopId: number, seed: number): ContractLine[] {
  const place = placeOf({ shopId });
  const found = allGoods().filter(
    (one) => one.kindId === kindId && !one.isOfMerchant && one.picture && !obstacleOf(one, place) && !isSoldOut(one),
  );
  // The same seed and kind ask for the same throw. With nothing found this is undefined, which the
  // next line catches.
  const goods = found[dice(found.length, seed, Number(kindId))];
  if (!goods) return [];
  const price = priceAt(goods, place);
  // Contracts with an odd seed get 5% off, rounded up to a whole number: 999 becomes 949.05, then
  // 950. `soldLines` prefers this price to the list price.
  const intentPrice = seed % 2 ? Math.ceil(price * 0.95) : undefined;
  return [{ skuId: goods.skuId, name: goods.name, picture: goods.picture, price, intentPrice, num }];
}

/** A service of smart comfort as a line of a contract. */
export function serviceLine(productCode: string, num: number): ContractLine[] {
  const service = homeServiceBy(productCode);
  if (!service) return [];
  const { productName: name, mainImage: picture, price } = service;
  // A contract line needs a number, so a service without a worked-out price, such as QS1105,
  // counts as 0.
  return [{ skuId: productCode, name, picture, price: price ?? 0, num }];
}

/** The town has another name and number since. */
const closed = { townId: 330_106_999, townName: '老城街道' };

function placeFor({ userPin, isOfClosedStreet }: Plan): ContractPlace {
  const [first] = addressesOf(userPin);
  // One customer without an address stops the whole list, not just this contract.
  if (!first) throw new Error(`${userPin} has no address for a contract`);
  // Takes out the id, the contact and the default flag, so that the contract keeps only the place.
  const { addressId: _, name: __, mobile: ___, areaCode: ____, addressDefault: _____, ...place } = first;
  // `closed` comes last so that its town replaces the current one, while the rest of the address
  // stays.
  return isOfClosedStreet ? { ...place, ...closed } : place;
}

/** Contracts that stores have made before the demo began. */
export const begunContracts = (): Contract[] =>
  teams.flatMap(({ from, ...team }, nth) =>
    plans.slice(from).map((plan, at): Contract => {
      const { ago, goods = [], services = [], state = 'agreed', startsIn, isOfClosedStreet: _, ...rest } = plan;
      // `from + at` is the plan's index in `plans`. Steps of 20 keep the teams' seeds apart while
      // there are at most 20 plans: the fourth team starts at 3 * 20 + 5 + 0 = 65.
      const seed = nth * 20 + from + at;
      // The 30 minutes for each team keep contracts of the same plan from sharing a time.
      const created = openMinutesAgo(ago * DAY + 50 + nth * 30);
      // Codes fall as plans get older, and `nth` separates teams of one store: the fourth team's
      // first is HT10023094, from 99 - 5 - 0. The start date adds `ago` as well, because
      // `startsIn` counts from now and not from the signing: 1 and 20 give 21 days after
      // `created`.
      return {
        ...team,
        ...rest,
        code: `HT${team.shopId}${nth}${String(99 - from - at).padStart(3, '0')}`,
        createTime: created.format(TIME),
        goods: goods.flatMap((amount) => goodsLine(amount, team.shopId, seed)),
        services: services.flatMap(([code, num]) => serviceLine(code, num)),
        address: placeFor(plan),
        ...(startsIn && { plannedCommenceDate: created.add(ago + startsIn, 'day').format('YYYY-MM-DD') }),
        state,
      };
    }),
  );

/** Goods or services of a contract as a sale has them, at the contract's prices. */
export const soldLines = (
  code: string,
  lines: readonly ContractLine[],
  kind: 'goods' | 'service' = 'goods',
): SoldLine[] =>
  lines.map(({ skuId, name, picture, price, intentPrice, num }, nth) => ({
    uuid: `${code}${nth}`,
    skuId,
    name,
    price: intentPrice ?? price,
    num,
    kind,
    isPickedUp: false,
    picture: picture.replace(PICTURES, ''),
  }));

/** What was ordered of their goods; orders of services have a book of their own. */
export const begunContractOrders = (): Order[] =>
  begunContracts().flatMap((contract, at) => {
    const { orderedGoods, goods, code, tenant, shopId, staffPin, userPin, createTime } = contract;
    const [address] = addressesOf(userPin);
    if (!orderedGoods || !address) return [];
    // "first" orders just the first line that was found, and leaves the rest of the contract's
    // goods unordered.
    const lines = soldLines(code, orderedGoods === 'all' ? goods : goods.slice(0, 1));
    // `soldLines` has already put in the agreed price, so any discount is part of the total and
    // `off` stays empty.
    const total = lines.reduce((sum, { price, num }) => sum + price * num, 0);
    // `at` counts contracts without orders, too, so ids have gaps: the seventh contract is the
    // first with ordered goods and gets 271001106. A plan put in earlier shifts the ids after it.
    const id = `27${shopId}${String(at + 100)}`;
    return {
      id,
      rootId: id,
      tenant,
      shopId,
      staffPin,
      userPin,
      createTime,
      day: dayjs(createTime).add(3, 'day').format('YYYY-MM-DD'),
      lines,
      total,
      address,
      off: {},
      freight: 0,
      toPay: total,
      state: STATE.COMPLETED,
      payTime: createTime,
      payWay: 1,
      settleType: orderTypeEnum.SmartComfortContract,
      externalCode: code,
      invoice: { invoiceType: -1 },
    };
  });
