import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { notBuilt } from '#/components/page/notBuilt';
import { isZeroAmountOrder } from '#/features/cart/merchant/orderTypes';
import { t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';
import { Actions, getCurrentRouteInfo, isRoute } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { firstOnly } from '#/shell/newest';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects } from '#/shell/store';
import { brokenCashier, isCashierOpening } from './cashier';
import { payStatuEnum, payTypeEnum, tppPayWayEnum } from './enums';
import type { OrderToPay, PayPageProps } from './payRecords';
import { getOrderToPay, isUnpaid } from './payService';

interface CommonPay {
  payload: {
    /** 1: an order of goods. */
    orderType: number;
    orderNum: string;
    /** Of the customer who owns the order. */
    pin: string;
    /** Nothing is to be paid. */
    zeroPriceFlag?: boolean | number;
    /** The receipt isn't asked for. */
    noPinToQuery?: boolean;
    /** The customer pays at this terminal's own cashier, whatever else is offered. */
    isAtCashier?: boolean;
  };
  /**
   * The payment has come to its end; whether it is paid, only the order tells. It runs when the page that asked for the
   * money is on top, and never once that has closed.
   */
  callback?: () => void;
  /** Runs in its place when the payment couldn't begin. */
  failedCallBack?: () => void;
}

type PayPage = 'VexaPayCenter' | 'CCBPayCenter' | keyof typeof tppPayWayEnum;
const payPages: readonly string[] = ['VexaPayCenter', 'CCBPayCenter', ...Object.keys(tppPayWayEnum)];

/** The page where the customer chooses or goes on; none when the cashier takes the money. */
export function payPageOf(order: OrderToPay, isAtCashier = false): PayPage | undefined {
  if (isHKTenant()) return undefined;
  const begun = Object.entries(tppPayWayEnum).find(([, way]) => way === order.confirmedPayWay);
  if (begun) return begun[0] as keyof typeof tppPayWayEnum;
  if (isAtCashier) return undefined;
  if (order.supportBankPay) return 'CCBPayCenter';
  return order.supportUnionPay || !Global.isPosDevice ? 'VexaPayCenter' : undefined;
}

/** An order is being looked up to be paid. */
let isStarting = false;

/** What was pressed came through before the way to pay covered the screen. */
const isTooLate = () => isStarting || isCashierOpening() || payPages.includes(getCurrentRouteInfo()?.routeName ?? '');

/** Takes the money for an order: the one way in for all screens. */
export async function commonPay(action: CommonPay, { put, select, isStillOnTop }: Effects): Promise<void> {
  if (!isStillOnTop() || isTooLate()) return;
  const { orderType: orderTypeCode, orderNum, pin, zeroPriceFlag, noPinToQuery, isAtCashier } = action.payload;
  const { callback, failedCallBack = callback } = action;
  const whenOnTop = pageWaiter();
  const [end, fail] = firstOnly(
    () => whenOnTop(() => callback?.()),
    () => whenOnTop(() => failedCallBack?.()),
  );
  const sayAnd = (text: string, answer: () => void) => {
    toast(text, 3000);
    answer();
  };
  if (isZeroAmountOrder({ zeroPriceFlag })) return sayAnd(t('orderPaymentSuccess'), end);

  const { token } = Global;
  isStarting = true;
  const answer = await KivLoading.during(() => getOrderToPay({ orderNum, pin })).finally(() => {
    isStarting = false;
  });
  // Neither the next page nor the next login takes the money that the last one was asked for.
  if (Global.token !== token) return undefined;
  if (!isStillOnTop()) return fail();
  const order = answer.data;
  if (!answer.success || !order) return sayAnd(whyFailed(answer, 'paymentException'), fail);
  if (order.payStatus === payStatuEnum.finishPay) return sayAnd(t('orderPaymentSuccess'), end);
  if (!isUnpaid(order.orderState)) return sayAnd(t('orderNotPayable'), fail);
  const { payAmount } = order;
  if (payAmount === 0) return sayAnd(t('orderPaymentSuccess'), end);
  if (!payAmount) return sayAnd(t('paymentException'), fail);

  const { userInfo, shopInfo } = select((s) => s.Common);
  const toTake = {
    orderNo: orderNum,
    payAmount,
    shopId: shopInfo.id ?? userInfo.shopId ?? '',
    orderType: payTypeEnum.XSDD,
    userOrderPin: pin,
  };
  const page = payPageOf(order, isAtCashier);
  if (page) {
    const { activityDiscountAmount = 0, vexaPayLimitQualification } = order;
    const { actualPayment = payAmount - activityDiscountAmount } = order;
    const payInfo = { ...toTake, actualPayment, activityDiscountAmount, vexaPayLimitQualification };
    if (!openPayPage(page, { payInfo, callback: end })) fail();
    return undefined;
  }
  const { orderAmount, discountAmount } = order;
  const cashierName = userInfo.userName ?? '';
  const payInfo = { ...toTake, cashierName, orderAmount, discountAmount, orderTypeCode, noPinToQuery };
  const isHandedOn = await put({
    type: 'Pay/toPay',
    payload: { payInfo },
    callback: (result) => (result === brokenCashier ? fail() : end()),
  });
  if (isHandedOn === undefined) toast(t('paymentException'), 3000);
  if (!isHandedOn) fail();
  return undefined;
}

function openPayPage(routeName: string, props: PayPageProps): boolean {
  if (isRoute(routeName)) Actions.push({ routeName, props });
  else notBuilt(routeName);
  return isRoute(routeName);
}
