import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { OrderPayState, OrderToPay, PayAmounts, PayInfo, PrePayOrder } from './payRecords';

const PENDING_PAYMENT = 1;
/** Furniture waits in a state of its own. */
const FURNITURE_TO_PAY = 2;

/** Whether an order in this state still waits for its money. */
export const isUnpaid = (orderState: number | undefined): boolean =>
  orderState === PENDING_PAYMENT || orderState === FURNITURE_TO_PAY;

/** Either the bank's way, or what was scanned from the customer's phone. */
export type PayWay = { orderId: string } & ({ payType: number } | { authCode: string; qualificationCode?: string });

export const getPrePayOrder = (params: { orderNum: string }): Promise<ServiceResult<PrePayOrder>> =>
  request({ functionId: 'app.prePayOrder.detail', method: 'GET', params });

export const confirmTppPayWay = (params: PayWay): Promise<ServiceResult> =>
  request({ functionId: 'app.tpp.pay.confirm', method: 'POST', params });

const stateNumbers = ['orderState', 'payStatus'];

/** With `sceneType` 1 it tells how a union payment stands. */
export const queryPayStatus = (params: { orderId: string; sceneType?: 1 }): Promise<ServiceResult<OrderPayState>> =>
  request({ functionId: 'app.order.state', method: 'GET', numKeys: stateNumbers, params });

/** What is still to be paid for an order, and how it can be. */
export const getOrderToPay = (params: { orderNum: string; pin: string }): Promise<ServiceResult<OrderToPay>> =>
  request({
    functionId: 'app.order.pay.detail',
    method: 'GET',
    numKeys: [
      ...stateNumbers,
      ...['orderAmount', 'payAmount', 'discountAmount', 'actualPayment', 'activityDiscountAmount', 'confirmedPayWay'],
    ],
    params,
  });

export type AmountsAsked = Pick<PayInfo, 'orderNo' | 'orderType' | 'userOrderPin'>;

/** What is still to be paid for money that a customer pays ahead. */
export const queryPayAmount = ({ orderNo, orderType, userOrderPin }: AmountsAsked) =>
  request<PayAmounts>({
    functionId: 'app.pay.queryPayAmount',
    method: 'POST',
    numKeys: ['orderAmount', 'payAmount'],
    params: { orderNo, orderType, userOrderPin },
  });
