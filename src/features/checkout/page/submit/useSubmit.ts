import { useEffect, useEffectEvent, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { isCashierOpening } from '#/features/pay/cashier';
import { checkSettlementSubmitPermission } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { useSaleResumed } from '#/shell/useSale';
import { getCheckoutSubmitSerializedPromptByTenant } from '../../serializedPrompt';
import type { Settlement } from '../../settlementRecords';
import { findSubmitted, isQuickSale, showMade } from '../afterOrder';
import type { CheckoutScreen } from '../useCheckoutScreen';
import type { CheckoutChoices } from '../useChoices';
import { makeOrder } from './makeOrder';
import { goOn } from './sendOrder';
import { invoiceMistake, lacksAddress, lacksRecycleTerms, needsAgreement } from './submitRules';
import { type Submission, type SubmitPrompt, useSubmission } from './useSubmission';

function isAllowed({ state, from, right }: Submission): boolean {
  const { Common, PowerInfo } = state();
  const { businessType, userInfo } = Common;
  const { accountType } = userInfo;
  const selling = { businessType, from, ...right, powerInfoList: PowerInfo.powerInfoList, accountType };
  if (checkSettlementSubmitPermission(selling)) return true;
  toast(t('noPermission'), 1500);
  return false;
}

async function isQuickSaleReady({ terms, state, dispatch }: Submission): Promise<boolean> {
  const { SmartComfortHome, orderCheck } = state();
  if (terms || !isQuickSale()) return true;
  const services = orderCheck.orderCheck?.cartResDTO?.serviceProductInfos ?? [];
  if (services.some(({ price }) => !Number(price))) {
    toast(t('productWithoutPriceTips'), 3000);
    return false;
  }
  const { batchCode } = SmartComfortHome.smartQuickPayInfo;
  const params = { ...orderCheck.checkAddress, batchCode };
  return (await dispatch({ type: 'SmartComfortHome/checkBatch', params })) === true;
}

/** From the press on the button to a submitted order. */
export function useSubmit(screen: CheckoutScreen, { choices }: CheckoutChoices, openInvoice: () => void) {
  const [prompt, setPrompt] = useState<SubmitPrompt>();
  const submission = useSubmission(screen, choices, setPrompt);
  const { alone, request, progress, isOnTop, terms, model, dispatch, state, noteCheckout } = submission;
  useSaleResumed(() => {
    progress.takeBackPress();
    setPrompt((asked) => (asked?.name === 'drone' ? asked : undefined));
  });
  useReturn(() => progress.comeBack());

  const isSoldOut = screen.shortage === 'all';
  const showOrdered = useEffectEvent(() => {
    // The goods are gone because they were ordered here.
    const { order } = progress.ordered() ?? {};
    if (order && progress.isOutOfSight())
      goOn(submission, async () => (await findSubmitted(order.orderCode)) || submission.showOrders());
    else if (progress.ordered()) goOn(submission, terms?.showOrders ?? showMade);
  });
  useEffect(() => {
    if (isSoldOut) showOrdered();
  }, [isSoldOut]);

  /** After a wait. Staff hear when the sum may be another one by then. */
  function isStillPressed(): boolean {
    if (!progress.isPressed()) toast(t('settlementRenewed'), 3000);
    return progress.isPressed();
  }

  async function check(): Promise<void> {
    if (!isAllowed(submission)) return undefined;
    progress.press();
    const isOpen = noteCheckout();
    const { orderCheck: settlement } = state().orderCheck;
    const { settleId, serviceProtocolVersion } = progress.ordered()?.request ?? {};
    const isMade = !progress.isUnknown() && settleId !== undefined && settleId === settlement?.settleId;
    if (!isMade && (!(await isQuickSaleReady(submission)) || !isOpen())) return undefined;
    if (!(await dispatch({ type: `${model}/isSettled` as const, params: request(), ...screen.renewalCallbacks })))
      return undefined;
    if (!isStillPressed()) return undefined;
    // All questions have been answered.
    if (isMade) return continueSubmitCheck(serviceProtocolVersion);
    const { skuBasicSpecialMap, autoOutboundSwitch } = state().orderCheck.orderCheck ?? {};
    // What is delivered later leaves no stock today.
    const text = !terms && getCheckoutSubmitSerializedPromptByTenant(skuBasicSpecialMap, autoOutboundSwitch);
    if (text) return setPrompt({ name: 'outbound', text });
    return continueSubmitCheck();
  }

  /** Whether the order says all that it has to. Staff hear what is missing. */
  function isComplete(settlement: Settlement): boolean {
    const { Common, orderCheck } = state();
    const mistake = Common.isPublicPin ? undefined : invoiceMistake(settlement, orderCheck, choices);
    if (lacksAddress(settlement, orderCheck, terms)) toast(t('selectDeliveryAddressFirst'), 3000);
    else if (lacksRecycleTerms(settlement, choices)) toast(t('agreeRecycleTermsFirst'));
    else if (mistake) {
      toast(t(mistake), 3000);
      openInvoice();
    } else return true;
    return false;
  }

  async function continueSubmitCheck(agreement?: string): Promise<void> {
    const { orderCheck: settlement } = state().orderCheck;
    if (!settlement || !isComplete(settlement)) return;
    if (needsAgreement(settlement, terms) && !agreement) {
      const callBack = () => {
        if (isStillPressed()) setPrompt({ name: 'agreement' });
      };
      await dispatch({ type: `${model}/getValidAgreement` as const, callBack });
      return;
    }
    await progress.run(() => makeOrder(settlement, submission, agreement));
  }

  const unlessThrough = (work: () => Promise<void>) => async () => {
    setPrompt(undefined);
    // Which says so, while the press before still waits for it.
    if (alone.isLocked() || progress.isUnderWay()) isCashierOpening();
    else if (!progress.isThrough()) await alone(work);
    // A cashier that never answers leaves staff here: the list shows what became of the order.
    else if (isOnTop()) submission.showOrders();
  };

  return {
    prompt,
    hidePrompt: () => setPrompt(undefined),
    onSubmitCheck: unlessThrough(check),
    /** The prompt about the stock was confirmed. */
    confirmOutbound: unlessThrough(() => continueSubmitCheck()),
    acceptAgreement: (version?: string) => unlessThrough(() => continueSubmitCheck(version))(),
  };
}

export type Submit = ReturnType<typeof useSubmit>;
