import dayjs from 'dayjs';
import type { OrderRequest, Settlement } from '#/features/checkout/records';
import { stored } from '../store';

/** An order, with the settlement that it was made of. */
export interface KeptOrder {
  settleId: string;
  orderCode: string;
  /** Given when it is submitted; then it can be paid for. */
  mainOrderId?: string;
  userPin: string;
  settleType: number;
  tenant: string;
  shopId: number;
  /** Pin of who served the customer. */
  staffPin: string;
  createTime: string;
  request: Pick<OrderRequest, 'remarks' | 'invoiceDTO' | 'externalOrderCode' | 'recycleFlag' | 'isCorporateTransfer'>;
  settlement: Settlement;
}

const FIRST_CODE = 26_000_000;
const FIRST_ORDER = 310_000_000;

/** The newest last. */
const orders = stored<KeptOrder[]>('orders', () => []);

export const orderOf = (fits: Partial<Pick<KeptOrder, 'settleId' | 'orderCode'>>): KeptOrder | undefined =>
  orders.value.find((one) =>
    fits.settleId === undefined ? one.orderCode === fits.orderCode : one.settleId === fits.settleId,
  );

export const keepOrder = (order: Omit<KeptOrder, 'orderCode' | 'createTime'>): KeptOrder =>
  orders.change((all) => {
    const orderCode = `BJ${FIRST_CODE + all.length + 1}`;
    const kept = { ...order, orderCode, createTime: dayjs().format('YYYY-MM-DD HH:mm:ss') };
    all.push(kept);
    return kept;
  });

/** Sends an order on its way to payment, however often it is asked for. */
export const submitOrder = (orderCode: string): KeptOrder | undefined =>
  orders.change((all) => {
    const at = all.findIndex((one) => one.orderCode === orderCode);
    const order = all[at];
    if (order) order.mainOrderId ??= String(FIRST_ORDER + at + 1);
    return order;
  });
