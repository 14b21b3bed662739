import { toast } from '#/components/dialog/KivToast';
import { QUOTATIONS } from '#/features/order/list/lists';
import { quotationStateEnum } from '#/features/order/rules/quotationStates';
import { type MessageKey, t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { type BatchDetail, InformationFillSceneTypes as SCENE, type SubmitOutcome } from '../serviceBatchRecords';
import { toOrders } from './afterBatch';

const { CANCELLED, IN_APPROVAL, SUBMISSION_FAILED } = quotationStateEnum;

const hasQuotationIn = ({ provisionalOrderResDTOList }: BatchDetail, wanted: number): boolean =>
  provisionalOrderResDTOList?.some(({ state }) => state === wanted) ?? false;

/** What stands in the way of a batch, or nothing. */
export function hindranceOf(detail: BatchDetail): MessageKey | undefined {
  const quotations = detail.provisionalOrderResDTOList ?? [];
  if (hasQuotationIn(detail, CANCELLED)) return 'cancelledQuotationCannotSubmit';
  if (hasQuotationIn(detail, SUBMISSION_FAILED)) return 'existSubmitFailStatusQuoteCannotSubmitPleaseRecreateOrder';
  if (!quotations.some(({ provisionalCartProductDTOList }) => provisionalCartProductDTOList?.length))
    return 'serviceProductUseBusinessOpportunity';
  const hasServices = quotations.some(({ serviceProductInfos }) => serviceProductInfos?.length);
  return hasServices && !detail.plannedCommenceDate ? 'startWorkDateCannotBeEmpty' : undefined;
}

/** What staff have to tell the customer or the manager once a batch is submitted. */
export interface BatchNews {
  subtitle: string;
  confirmText: string;
  /** The customer confirms it by its code. */
  contractCode?: string;
}

function pay(orderNum: string, pin = ''): undefined {
  const payload = { orderType: 1, orderNum, pin, zeroPriceFlag: false };
  // Paid or not, the list shows what became of it.
  void dispatch({ type: 'Pay/commonPay', payload, callback: toOrders, failedCallBack: toOrders });
}

function toPayment({ customerPin }: BatchDetail, codes: readonly string[], isOnPhone: boolean): undefined {
  const [code] = codes;
  if (isOnPhone) {
    toast(t('pleaseCustomerScanCodeSubmitOrderAfterUsingVirtualAssetsInMiniProgram'));
    toOrders(QUOTATIONS);
  } else if (!code || codes.length > 1) toOrders();
  else pay(code, customerPin);
}

/** Goes on with what a batch has become; gives what there is to tell before that. */
export function goOnWith(detail: BatchDetail, outcome: SubmitOutcome, isOnPhone: boolean): BatchNews | undefined {
  if (detail.submitType === SCENE.unrequired && hasQuotationIn(detail, IN_APPROVAL))
    return { subtitle: '', confirmText: t('quotationSubmitSuccessContactManager') };
  // The answer was lost: it has become what it called for.
  const sceneType = outcome.sceneType ?? detail.submitType;
  const { externalCodes, contractCode } = outcome;
  if (sceneType === SCENE.unrequired) return toPayment(detail, externalCodes ?? [], isOnPhone);
  const subtitle = t('contractSubmitSuccess');
  if (sceneType === SCENE.save) return { subtitle, confirmText: t('contactManagerForApprovalAndCode') };
  if (sceneType !== SCENE.submit) return undefined;
  if (!contractCode) return { subtitle, confirmText: t('contractCodeInList') };
  return { subtitle: ' ', confirmText: t('contactCustomerConfirmContractMiniProgram'), contractCode };
}
