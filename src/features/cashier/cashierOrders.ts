import { StatusBar } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import type { Deposit } from '#/features/deposit/daily/depositRecords';
import { masterOrderStateEnum, paidStates } from '#/features/order/enums';
import { numberOf } from '#/features/order/list/masterOperations';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import { isWarrantyOrder } from '#/features/order/rules/masterOffers';
import type { StateLook } from '#/features/order/rules/orderStates';
import { openPage } from '#/features/product/detail/openPage';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { readOrderCode } from './readOrderCode';

export type OrderKind = 'goodsOrder' | 'dailyDepositOrder';

const CASHIER_LIST = 'CashierOrderList';

const { PENDING_PAYMENT, CANCELLING, CANCELLED } = masterOrderStateEnum;

/** What the cashier looks for, with the states that it stands for. */
export const cashierTabs: ReadonlyArray<{ label: MessageKey; states: string }> = [
  { label: 'pendingPayment', states: String(PENDING_PAYMENT) },
  { label: 'paidAlready', states: paidStates.join() },
];

/** To the cashier, only the money counts. */
export function orderStatusLook(orderState?: number): StateLook | undefined {
  if (orderState === PENDING_PAYMENT) return { text: 'pendingPayment', icon: 'pending' };
  if (orderState === CANCELLING) return { text: 'cancelling', icon: 'cancelled' };
  if (orderState === CANCELLED) return { text: 'canceled', icon: 'cancelled' };
  return paidStates.includes(orderState ?? Number.NaN) ? { text: 'paymentReceived', icon: 'done' } : undefined;
}

const { COMMON, SHOP } = OrderDetailQuerySceneEnum;

/** The detail comes back to this list once the order is paid. */
function openDetail(masterOrderId: string, userPin: string, masterOrderInfo?: MasterOrderRow): void {
  const isWarranty = masterOrderInfo && isWarrantyOrder(masterOrderInfo);
  openPage(isWarranty ? 'ExtendeWarrantyOrderDetail' : 'MasterOrderDetail', {
    masterOrderId,
    userPin,
    masterOrderInfo,
    // Where nobody knows the customer, the order is looked for in the store.
    queryScene: userPin ? COMMON : SHOP,
    from: CASHIER_LIST,
  });
}

export const openOrder = (order: MasterOrderRow): void => openDetail(numberOf(order), order.userPin, order);

/** Takes the money. The list stays where it is as long as the order is known to wait for it. */
export function masterToPay(order: MasterOrderRow, reload: () => void): void {
  const orderId = numberOf(order);
  void dispatch({
    type: 'Pay/commonPay',
    payload: { orderType: 1, orderNum: orderId, pin: order.userPin },
    callback: () =>
      void dispatch({ type: 'Pay/queryPayStatus', payload: { orderId }, callback: reload, failCallback: reload }),
  });
}

/** Its code doesn't name the customer. */
const openHouseOrder = (masterOrderId: string): void =>
  openPage('HouseOrderDetailView', { masterOrderId, queryScene: SHOP, from: CASHIER_LIST });

/** The detail comes back here, too. */
export const openDeposit = (depositNum: string, deposit?: Deposit): void =>
  Actions.push({ routeName: 'DepositDepositDetails', props: { depositNum, deposit, from: CASHIER_LIST } });

const sayNotFound = () => toast(t('orderNotFoundRescan'));

/** A number alone: the store's order of that number is looked up first, for its customer. */
const findOrder = (orderId: string) =>
  dispatch({
    type: 'OrderManage/getMasterOrderDetail',
    params: {
      orderId,
      shopId: getStore().getState().Common.userInfo.shopId,
      queryScene: SHOP,
    },
    callBack({ data }) {
      if (!data?.orderId) sayNotFound();
      else if (getCurrentRouteInfo()?.routeName === CASHIER_LIST) openDetail(orderId, data.pin ?? '');
    },
  });

function openScanned(text: string, kind: OrderKind): void {
  // A camera's page stays open after its code.
  if (getCurrentRouteInfo()?.routeName !== CASHIER_LIST) Actions.popTo(CASHIER_LIST);
  const order = readOrderCode(text);
  if (!order) sayNotFound();
  else if (order.kind === 'number' && kind === 'dailyDepositOrder') openDeposit(order.orderNo);
  else if (order.kind === 'number') void findOrder(order.orderNo);
  else if (order.kind === 'order') openDetail(order.orderNo, order.pin);
  else if (order.kind === 'house') openHouseOrder(order.orderNo);
  else openDeposit(order.orderNo);
}

/** Scans the code with which a customer comes to the cashier. A number alone is one of the kind on show. */
export function toScanPage(kind: OrderKind): void {
  StatusBar.setBarStyle('dark-content');
  void dispatch({
    type: 'Common/toScanPage',
    payload: { hideDownBtn: true, tipText: t('scanOrderQRCode') },
    scanCallback: ({ data }) => openScanned(data, kind),
  });
}
