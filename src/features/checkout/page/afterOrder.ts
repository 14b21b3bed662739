import { type Composed, getOrderComposition, shouldDisableVirtualAsset } from '#/features/cart/merchant/composition';
import { specialProcessType } from '#/features/cart/settle/orderTypes';
import { backHomePage } from '#/features/home/homeNavigation';
import { MASTER_ORDERS, QUOTATIONS } from '#/features/order/list/lists';
import { openOrderList } from '#/features/order/list/orderPages';
import { handlePopOrderSubmitResult } from '#/features/order/submitted/popOrderResult';
import { closeSale } from '#/features/session/comfortSale';
import { interruptSale } from '#/features/session/waitingSales';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { backToWork } from '#/shell/openHome';
import { dispatch, getStore, type Sale } from '#/shell/store';
import { endOnceOrdered } from '../model/endOnceOrdered';
import { isSubmitted, stateOf } from '../model/isSubmitted';
import type { Settlement, SubmittedOrder } from '../settlementRecords';

const CHECKOUT = 'OrderCheckout';

/** The order is made: nobody goes back to its checkout, and the next sale is another customer's. */
export function endSale(): void {
  closeSale();
  backHomePage();
}

/** As `endSale`, for the system's way back, which names no home: a half-filled form may wait below. */
export function leaveSale(): boolean {
  closeSale();
  backToWork();
  return true;
}

/** The list of orders takes the place of the checkout and of all that came after it. */
function openList(orderTye: number): void {
  openOrderList(orderTye, [CHECKOUT]);
  closeSale();
}

export const payBackMasterList = (): void => openList(MASTER_ORDERS);

/** Until it is submitted, an order is among the quotations. */
export const showQuotations = (): void => openList(QUOTATIONS);

export const isQuickSale = (): boolean => getStore().getState().Common.salesScene === 'quickSales';

/** In a quick sale quotations wait in their customer's batch, which is submitted and paid as a whole. */
export function showBatch(): void {
  closeFrom(CHECKOUT);
  Actions.replace({ routeName: 'InformationFill' });
}

const inBatchOr = (showList: () => void) => (): void => (isQuickSale() ? showBatch() : showList());

/** Where an order shows that is made, but not submitted yet. */
export const showMade = inBatchOr(showQuotations);

/** Opens the list in which an order is that may have been submitted. False when nobody can tell. */
export async function findSubmitted(orderCode: string): Promise<boolean> {
  const isStillOnTop = notePage();
  const state = await stateOf(orderCode);
  if (state === undefined) return !isStillOnTop();
  if (isStillOnTop()) (isSubmitted(state) ? payBackMasterList : showQuotations)();
  return true;
}

/**
 * Where it shows whether an order was made whose answer was lost. The way back leads to its sale, should there be none.
 * `cartType` names the cart that it was made of.
 */
export function lookForOrder(cartType: number): void {
  interruptSale('', () => void endOnceOrdered(cartType));
  openOrderList(QUOTATIONS);
}

/** Where it shows what became of an order. */
export const showOrders = inBatchOr(payBackMasterList);

/** The customer transfers the money later. */
export function showTransfer({ mainOrderId }: SubmittedOrder): void {
  const { currentCpin } = getStore().getState().Common;
  const order = { masterOrderId: mainOrderId, userPin: currentCpin ?? undefined, queryScene: 1 };
  Actions.push({
    routeName: 'orderResult',
    props: {
      hearderContent: t('publicTransferTips'),
      footerContent: t('pleaseAskCustomerPayTips'),
      viewOrder: () => Actions.push({ routeName: 'MasterOrderDetail', props: order }),
    },
  });
  closeSale();
}

/** The checkout that was opened last. */
const lastCheckout = () => Actions.getCurrentRoutes().findLast(({ routeName }) => routeName === CHECKOUT);

/** Paid or not, `showList` shows what became of the order. */
async function takeMoney(
  { mainOrderId, zeroPriceFlag }: SubmittedOrder,
  showList: () => void,
  { getState }: Sale,
): Promise<void> {
  const pin = getState().Common.currentCpin ?? '';
  const payload = { orderType: 1, orderNum: mainOrderId, pin, zeroPriceFlag };
  const checkout = lastCheckout();
  const callback = () => {
    // Whoever has left the payment in another way is busy with something else.
    if (checkout && lastCheckout()?.key === checkout.key) showList();
  };
  await dispatch({ type: 'Pay/commonPay', payload, callback, failedCallBack: callback });
}

/** On to payment, or to what has to happen before it. */
export async function continueWith(
  order: SubmittedOrder,
  settlement: Settlement | null,
  showList = payBackMasterList,
): Promise<void> {
  const sale = getStore().getSale();
  const orderComposition = order.orderComposition || getOrderComposition(settlement as Composed | null);
  if (await handlePopOrderSubmitResult({ ...order, orderComposition }, { dispatch })) closeSale(sale);
  // One payment wouldn't cover what several sellers get.
  else if (shouldDisableVirtualAsset(orderComposition)) payBackMasterList();
  else if (order.prePickGoods) Actions.push({ routeName: 'PrePickTipView' });
  else if (order.specialProcessTypes?.map(Number).includes(specialProcessType.govSubsidy))
    Actions.push({ routeName: 'GovSubsidyTipView' });
  else await takeMoney(order, showList, sale);
}

/** The order may be there all the same: the list shows what became of it. */
export function showFailure(isSubmitted: boolean, isInApproval: boolean): void {
  if (isSubmitted) payBackMasterList();
  else if (isInApproval) showQuotations();
  else Actions.push({ routeName: 'SubmitOrderResult' });
}
