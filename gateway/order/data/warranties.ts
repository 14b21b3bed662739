/*
 * Makes up what a customer bought in another channel, and binds warranties to goods or frees them
 * again. The purchases are worked out from the phone number at each call and aren't kept. Binding
 * and unbinding check everything first, then keep a changed copy of the order; they answer with a
 * text only when they refuse.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE, unpayCompletedStates } from '#/features/order/enums';
import type { Customer } from '../../customer/data/customers';
import { dice, type Goods, isSet, mixedGoods } from '../../product/data/goods';
import { orders, TIME } from './orderBook';
import type { CoveredGoods, Order } from './orderRecords';
import { allOrders } from './orders';

/** What a customer has bought in the other channel. Each order there holds one kind of goods. */
interface OtherOrder {
  number: string;
  skuId: string;
  name: string;
  picture: string;
  price: number;
  num: number;
  payTime: string;
}

const COUNT = 13;
/** Who has never bought there. */
const isStranger = ({ phone }: Customer) => phone.endsWith('9');

/**
 * Filled at the first call and reused from then on.
 */
let assortment: readonly Goods[] | undefined;

function soldThere(): readonly Goods[] {
  assortment ??= mixedGoods().filter((goods) => !isSet(goods) && goods.picture && goods.price >= 500);
  return assortment;
}

export function otherOrdersOf(customer: Customer | undefined): readonly OtherOrder[] {
  if (!customer || isStranger(customer)) return [];
  const seed = Number(customer.phone.slice(-4));
  const goods = soldThere();
  return Array.from({ length: COUNT }, (_, at) => {
    const one = goods[dice(goods.length, seed, at, 41)];
    const { skuId = '', name = '', picture = '', price = 0 } = one ?? {};
    // Purchases lie 24 days apart, from 3 to 291 days ago. Phone digits 1234 give 11:00 plus 1234
    // % 360 = 154 minutes, so 13:34.
    const payTime = dayjs()
      .startOf('day')
      .subtract(3 + at * 24, 'day')
      .add(11, 'hour')
      .add(seed % 360, 'minute');
    // Counts down from 0013 for the newest, so the numbers stay the same while the days move
    // along.
    const number = `BR${customer.phone.slice(-4)}${String(COUNT - at).padStart(4, '0')}`;
    return { number, skuId, name, picture, price, num: 1, payTime: payTime.format(TIME) };
  });
}

const isSame = (one: CoveredGoods, other: CoveredGoods) =>
  one.orderNo === other.orderNo && one.skuId === other.skuId && one.uuid === other.uuid;

/** Says why the warranty can't cover the goods, or nothing when it now does. */
export function bindWarranty(warranty: Order, goods: readonly CoveredGoods[]): string | undefined {
  // A warranty that was sold for certain goods has protects and can't be bound to others.
  if (warranty.kind !== 'warranty' || warranty.protects) return '该订单不能绑定商品';
  if (unpayCompletedStates.includes(warranty.state)) return '延保未支付或已取消，不能绑定';
  if (warranty.covers?.length) return '该延保已绑定商品，请返回查看';
  if (!goods.length) return '请选择要绑定的商品';
  // One piece that is already covered refuses the whole choice. Cancelled warranties give their
  // goods free.
  const taken = allOrders().some(
    ({ state, covers }) =>
      state !== STATE.CANCELLED && covers?.some((one) => goods.some((other) => isSame(one, other))),
  );
  if (taken) return '商品已绑定其他延保，请重新选择';
  orders.keep({ ...warranty, covers: goods });
  return undefined;
}

/** Says why not, or nothing when the warranty now covers nothing. */
export function unbindWarranty(warranty: Order): string | undefined {
  const [first] = warranty.covers ?? [];
  if (!first) return '该延保未绑定商品';
  // The calendar day counts, not 24 hours: what was bound at 23:50 can't be undone at 00:10.
  if (!dayjs(first.boundAt).isSame(dayjs(), 'day')) return '只能在绑定当天解绑';
  orders.keep({ ...warranty, covers: undefined });
  return undefined;
}
