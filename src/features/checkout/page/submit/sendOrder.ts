import { shouldDisableVirtualAsset } from '#/features/cart/merchant/composition';
import { canUseVirtualAsset, orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { CreatedOrder } from '../../settlementRecords';
import { continueWith, isQuickSale, payBackMasterList, showBatch, showFailure, showTransfer } from '../afterOrder';
import type { Submission } from './useSubmission';

const toCompanies: readonly number[] = [orderTypeEnum.Corporate, orderTypeEnum.CreditSaleCorporate];

/** Goes on with an order, or shows what became of it once staff are back. */
export function goOn({ progress, isOnTop }: Submission, next: () => unknown, afterReturn: () => void = next): unknown {
  if (isOnTop()) {
    progress.goOn();
    return next();
  }
  progress.waitFor(afterReturn);
  return undefined;
}

/** Companies may pay by transfer: because staff say so, or the order does. */
const isTransfer = ({ isBankTransfer }: CreatedOrder, { choices, settleType }: Submission): boolean =>
  choices.isCorporateTransfer || (isBankTransfer === true && toCompanies.includes(settleType));

/** Whether the customer may pay with what they have saved up, which they do on their own phone. */
function mayUseAssets(order: CreatedOrder, submission: Submission): boolean {
  const { Common, orderCheck } = submission.state();
  const isOwnSale = !Common.salesScene && !Common.isPublicPin && !isTransfer(order, submission);
  return (
    isOwnSale && canUseVirtualAsset.includes(submission.settleType) && !shouldDisableVirtualAsset(orderCheck.orderCheck)
  );
}

/** Customers with assets of their own complete the order on their phone; all others pay here. */
export async function sendOrder(order: CreatedOrder, submission: Submission): Promise<void> {
  if (isQuickSale()) goOn(submission, showBatch);
  else if (mayUseAssets(order, submission)) await showCode(order, submission);
  else await submitProvisionalOrder(order, submission);
}

async function showCode({ orderCode }: CreatedOrder, submission: Submission): Promise<void> {
  const { progress, settleType, state, dispatch } = submission;
  const { currentCpin, userInfo } = state().Common;
  const content = JSON.stringify({
    ssChannel: 1,
    ssType: settleType === orderTypeEnum.AppleEducation ? 5 : 1,
    customerPin: currentCpin,
    shopId: String(userInfo.shopId ?? ''),
    tempBillCode: orderCode,
    corvaneStoreId: '',
  });
  progress.goOn();
  await dispatch({
    type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
    payload: { businessTypeCode: '2', content },
    finishCallback: progress.stay,
  });
}

async function submitProvisionalOrder(created: CreatedOrder, submission: Submission): Promise<void> {
  const { model, dispatch, state, showOrders } = submission;
  const settlement = state().orderCheck.orderCheck;
  const showList = () => void goOn(submission, payBackMasterList);
  await dispatch({
    type: `${model}/submitProvisionalOrder` as const,
    params: { orderCode: created.orderCode, useVirtualAsset: 0 },
    callBack: (_, order) =>
      goOn(
        submission,
        () => (isTransfer(created, submission) ? showTransfer(order) : continueWith(order, settlement, showList)),
        showOrders,
      ),
    failedCallBack: (isSubmitted, isInApproval) => goOn(submission, () => showFailure(isSubmitted, isInApproval)),
    unclearCallBack: submission.progress.loseSight,
  });
}
