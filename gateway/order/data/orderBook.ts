import { giveBack, spend } from '../../checkout/data/settlePurse';
import { begunContractQuotations } from '../../comfort/data/contractQuotationsBegun';
import { begunContractOrders } from '../../comfort/data/contractsBegun';
import { begunQuickQuotations } from '../../comfort/data/serviceBatchesBegun';
import { begunServiceOrders } from '../../comfort/data/serviceOrdersBegun';
import { stored } from '../../core/store';
import { begunDeliveryDeposits } from '../../deposit/data/deliveryDepositsBegun';
import { goodsBySku } from '../../product/data/goods';
import { takeGoods } from '../../product/data/goodsInStore';
import type { Holding, Order, Quotation, Sale } from './orderRecords';
import { begunOrders } from './ordersBegun';

export const TIME = 'YYYY-MM-DD HH:mm:ss';

/** The year before the demo began. It is worked out again at each start, and never kept. */
const begun = stored('ordersBegun', () => {
  const sales = begunOrders();
  const deposits = begunDeliveryDeposits();
  const ofContracts = [...begunContractOrders(), ...begunServiceOrders()].map((order) => [order.id, order] as const);
  return {
    orders: new Map([...sales.orders, ...deposits.orders, ...ofContracts]),
    quotations: new Map([
      ...sales.quotations,
      ...deposits.quotations,
      ...begunQuickQuotations(),
      ...begunContractQuotations(),
    ]),
  };
});

/** What has been made or changed since. */
const book = stored('orderBook', () => ({
  last: 0,
  quotations: {} as Record<string, Quotation>,
  orders: {} as Record<string, Order>,
}));

/** A number that no sale had before. */
export const nextNumber = (): number => book.change((all) => ++all.last);

/** The sales of one kind, by their numbers. */
function shelf<T extends Sale>(kind: 'quotations' | 'orders', numberOf: (sale: T) => string) {
  const changed = () => book.value[kind] as unknown as Record<string, T>;
  const old = () => begun.value[kind] as unknown as ReadonlyMap<string, T>;
  return {
    all: (): T[] => [...new Map([...old(), ...Object.entries(changed())]).values()],
    find: (number: unknown): T | undefined => changed()[String(number)] ?? old().get(String(number)),
    keep: (sale: T): T =>
      book.change(() => {
        changed()[numberOf(sale)] = sale;
        return sale;
      }),
  };
}

export const quotations = shelf<Quotation>('quotations', ({ code }) => code);
export const orders = shelf<Order>('orders', ({ id }) => id);

/** It was there when the demo began. */
export const isExample = ({ id }: Order): boolean => begun.value.orders.has(id);

/** Of sales in the same second, the one made last has the highest number. */
export const newestFirst = <T extends Sale & { id?: string; code?: string }>(sales: readonly T[]): T[] => {
  const place = ({ createTime, id, code }: T) => `${createTime} ${id ?? code}`;
  return sales.toSorted((a, b) => (place(a) < place(b) ? 1 : -1));
};

const moveGoods = ({ goods }: Holding, sign: 1 | -1) => {
  for (const { skuId, num, storeId } of goods) {
    const found = goodsBySku(skuId);
    if (found) takeGoods(found, sign * num, storeId);
  }
};

/** Nobody else can have what a sale takes. */
export function take({ userPin, held }: Pick<Sale, 'userPin' | 'held'>): void {
  if (!held) return;
  moveGoods(held, 1);
  spend(userPin, held);
}

/** A sale that comes to nothing leaves what it took to others. */
export function released<T extends Sale>(sale: T): T {
  const { held, userPin } = sale;
  if (!held) return sale;
  moveGoods(held, -1);
  giveBack(userPin, held);
  return { ...sale, held: undefined };
}
