import { toast } from '#/components/dialog/KivToast';
import { getOrderComposition, shouldDisableVirtualAsset } from '#/features/cart/merchant/composition';
import { specialProcessType } from '#/features/cart/settle/orderTypes';
import type { SubmittedOrder } from '#/features/checkout/settlementRecords';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo, notePage } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { setProvisionalOrderSubmitClick } from '#/shell/tracks/orders';
import type { QuotationRow } from '../quotationRecords';
import { handlePopOrderSubmitResult } from '../submitted/popOrderResult';
import { MASTER_ORDERS } from './lists';
import { orderPageBelow, returnToList } from './orderPages';
import { clicked, firstCode, SAMPLE } from './quotationOperations';

export const trackQuotationSubmit = (order: QuotationRow): void =>
  setProvisionalOrderSubmitClick(...clicked(order), t('quotListSubOrderCliTracking'));

/** Asks the customer first whether to pay with what they have saved up. */
export const toOrderVirtualView = (order: QuotationRow, isDeposit = false): void =>
  openPage('orderVirtual', {
    orderCpin: order.userPin,
    orderCode: order.orderCode,
    ordersampleCode: order.orderType === SAMPLE ? firstCode(order) : null,
    totalNum: order.num,
    totalPrice: order.price,
    orderShopGuideName: order.shopGuideName,
    orderShopGuidePin: order.shopGuidePin,
    orderShopId: order.shopId,
    settleOrderComposition: getOrderComposition(order),
    ...(isDeposit && { isDeposit }),
  });

interface Place {
  /** Shows what became of the quotation. */
  refresh: () => void;
  /** The gateway has refused it: perhaps a colleague was faster. */
  onRefused?: () => void;
  /** In place of it where the master order is there, and its payment couldn't begin. */
  onUnpaid?: (submitted: SubmittedOrder) => void;
}

/** Makes a master order of the quotation and goes on to its payment. */
export async function submitProvisionalOrder(order: QuotationRow, place: Place): Promise<void> {
  let submitted: SubmittedOrder | undefined;
  const isStillOnTop = notePage();
  await dispatch({
    type: 'orderCheck/submitProvisionalOrder',
    params: { orderCode: order.orderCode, useVirtualAsset: 0 },
    callBack: (_, result) => {
      submitted = result;
    },
    failedCallBack: (isSubmitted) => {
      if (!isSubmitted) place.onRefused?.();
      // The quotations don't have it any more.
      else if (getCurrentRouteInfo()?.routeName === orderPageBelow()) returnToList(MASTER_ORDERS);
      else place.refresh();
    },
  });
  if (submitted && isStillOnTop()) await continueWith(submitted, order, place);
  // Whoever has gone on finds it in the list.
  else if (submitted) place.refresh();
}

async function continueWith(submitted: SubmittedOrder, order: QuotationRow, place: Place): Promise<void> {
  const result = { ...submitted, orderComposition: submitted.orderComposition ?? getOrderComposition(order) };
  if (shouldDisableVirtualAsset(order) || shouldDisableVirtualAsset(result)) {
    if (!(await handlePopOrderSubmitResult(result, { dispatch }))) returnToList(MASTER_ORDERS);
    return;
  }
  if (submitted.prePickGoods) {
    toast(t('prePickGoodsDesc'));
    returnToList(MASTER_ORDERS);
    return;
  }
  // It can be paid for once the subsidy is granted.
  if (submitted.specialProcessTypes?.map(Number).includes(specialProcessType.govSubsidy)) {
    returnToList(MASTER_ORDERS);
    Actions.push({ routeName: 'GovSubsidyTipView' });
    return;
  }
  await paySubmitted(submitted, order, place);
}

/** Takes the money for the master order that a quotation has become. */
export async function paySubmitted(
  submitted: SubmittedOrder,
  { userPin }: Pick<QuotationRow, 'userPin'>,
  { refresh, onUnpaid }: Place,
): Promise<void> {
  await dispatch({
    type: 'Pay/commonPay',
    payload: {
      orderType: 1,
      orderNum: submitted.mainOrderId,
      pin: userPin,
      zeroPriceFlag: submitted.zeroPriceFlag,
    },
    callback() {
      returnToList();
      if (Global.isPosDevice) refresh();
    },
    failedCallBack: () => (onUnpaid ? onUnpaid(submitted) : refresh()),
  });
}
