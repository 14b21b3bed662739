import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { type Goods, goodsBySku } from '../../product/data/goods';
import { servicesOf } from '../../product/data/goodsServices';
import { nextNumber, orders, TIME } from './orderBook';
import type { Order } from './orderRecords';
import { orderById } from './orders';

/** Warranties that the partner sells have numbers of their own. */
const FIRST_WARRANTY = 710_000_000;

interface WarrantyOffer {
  skuId: string;
  name: string;
  /** In yuan. */
  price: number;
  badge?: string;
}

/** The terms of one kind of service. */
export const offersOf = (goods: Goods, categoryCode: string | null): WarrantyOffer[] =>
  servicesOf(goods)
    .filter(({ c }) => c === categoryCode)
    .flatMap(({ fds = [] }) => fds ?? [])
    .map(({ bs, bsRn, p, aW }) => ({ skuId: bs, name: bsRn ?? '', price: Number(p), badge: aW ?? undefined }));

/** A sale that the customer can still agree to. */
export interface WarrantySale {
  number: string;
  orderId: string;
  goodsSku: string;
  offer: WarrantyOffer;
  staffPin: string;
}

export const beginSale = (sale: Omit<WarrantySale, 'number'>): WarrantySale => ({
  ...sale,
  number: String(FIRST_WARRANTY + nextNumber()),
});

/** Makes the order of a sale, once: whoever asks again finds the same. */
export function sellWarranty({ number, orderId, goodsSku, offer, staffPin }: WarrantySale): Order | undefined {
  const made = orderById(number);
  const main = orderById(orderId);
  const goods = goodsBySku(goodsSku);
  if (made || !main || !goods) return made;
  const { tenant, shopId, bStoreId, userPin, settleType, address } = main;
  const { skuId, name, price } = offer;
  return orders.keep({
    tenant,
    shopId,
    bStoreId,
    staffPin,
    userPin,
    settleType,
    address,
    id: number,
    rootId: number,
    kind: 'warranty',
    state: STATE.PENDING_PAYMENT,
    createTime: dayjs().format(TIME),
    lines: [{ uuid: `${number}0`, skuId, name, price, num: 1, isPickedUp: false, picture: '', kind: 'service' }],
    total: price,
    off: {},
    freight: 0,
    toPay: price,
    protects: { orderId, skuId: goodsSku, name: goods.name },
  });
}
