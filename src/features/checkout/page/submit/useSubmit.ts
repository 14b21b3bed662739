import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { shouldDisableVirtualAsset } from '#/features/cart/shared/merchant/composition';
import { canUseVirtualAsset, orderTypeEnum } from '#/features/cart/shared/settle/orderTypes';
import { isCashierOpening } from '#/features/pay/shared/cashier';
import { checkSettlementSubmitPermission } from '#/features/permissions/shared/permissions';
import { useGoodsSale } from '#/features/product/shared/goodsSale';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { KivLog } from '#/shell/log';
import { logOperation } from '#/shell/logOperation';
import { useReturn } from '#/shell/useReturn';
import { useSale, useSaleResumed } from '#/shell/useSale';
import { DRONE_REGULATION_RES_CODE, isDroneRegulationEnabledByTenant } from '../../model/droneRegulation';
import { covered } from '../../model/operate';
import { getCheckoutSubmitSerializedPromptByTenant } from '../../serializedPrompt';
import { submitOrder } from '../../shared/model/checkoutService';
import {
  continueWith,
  isQuickSale,
  payBackMasterList,
  showBatch,
  showFailure,
  showOrders,
  showQuotations,
  showTransfer,
} from '../../shared/page/afterOrder';
import { sendTypeOf, sendTypes } from '../../shared/page/sale';
import type { CheckoutTerms, CommonOrder } from '../../shared/page/terms';
import { checkoutOf } from '../../shared/page/useCheckout';
import { type CheckoutScreen, tagOf } from '../../shared/page/useCheckoutScreen';
import type { CreatedOrder, OrderRequest } from '../../shared/settlementRecords';
import { productsOf } from '../goods/settledGoods';
import { invoiceTypeConfig, invoiceTypeOf, missingInInvoice } from '../invoiceRules';
import type { CheckoutChoices } from '../useChoices';
import { commonOrderOf, isRecycleOffered, orderRequestOf } from './orderRequest';

/** What staff have to answer before the order is made. */
type SubmitPrompt = { name: 'outbound'; text: string } | { name: 'agreement' } | { name: 'drone' };

const toCompanies: readonly number[] = [orderTypeEnum.Corporate, orderTypeEnum.CreditSaleCorporate];
const SERVICE_EXPIRED = ['80019', '2010246'];
const TOLD_IN_DIALOG = ['2010465', '2010466'];
/** Of a service that customers have to accept terms for. */
const WITH_AGREEMENT = 1;

/** From the press on the button to a submitted order. */
export function useSubmit(screen: CheckoutScreen, { choices }: CheckoutChoices, openInvoice: () => void) {
  const { alone, request, settleType, from, ordering, isThrough, isOnTop, terms } = screen;
  const { settlement: model, right } = useGoodsSale();
  const sale = useSale();
  const { dispatch } = sale;
  const state = () => ({ ...sale.getState(), orderCheck: checkoutOf(model, sale) });
  const showMade = terms?.showOrders ?? showOrders;
  const [prompt, setPrompt] = useState<SubmitPrompt>();
  /** How often another sale has come between. What was asked or pressed before would order for a sum that nobody has seen. */
  const resumed = useRef(0);
  useSaleResumed(() => {
    resumed.current += 1;
    setPrompt((asked) => (asked?.name === 'drone' ? asked : undefined));
  });
  /** Made already, while what comes after it has failed; without `order` its answer was lost, and it may be there. */
  const made = useRef<{ request: OrderRequest; order?: CreatedOrder }>(undefined);

  /** What the order has led to while another page lay above this one. */
  const missed = useRef<() => void>(undefined);
  useReturn(() => {
    missed.current?.();
    missed.current = undefined;
  });
  /** Goes on with an order, or shows what became of it once staff are back. */
  function goOn(next: () => unknown, afterReturn: () => void = next): unknown {
    isThrough.current = true;
    if (isOnTop()) return next();
    missed.current = afterReturn;
    return undefined;
  }

  const isSoldOut = screen.shortage === 'all';
  const showOrdered = useEffectEvent(() => {
    // The goods are gone because they were ordered here.
    if (made.current) goOn(terms?.showOrders ?? (isQuickSale() ? showBatch : showQuotations));
  });
  useEffect(() => {
    if (isSoldOut) showOrdered();
  }, [isSoldOut]);

  async function isQuickSaleReady(): Promise<boolean> {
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

  async function check(): Promise<void> {
    const { Common, PowerInfo, orderCheck } = state();
    const { businessType, userInfo } = Common;
    const { accountType } = userInfo;
    const selling = { businessType, from, ...right, powerInfoList: PowerInfo.powerInfoList, accountType };
    if (!checkSettlementSubmitPermission(selling)) return toast(t('noPermission'), 1500);
    const { visit } = orderCheck;
    const pressed = resumed.current;
    const { settleId, serviceProtocolVersion } = made.current?.request ?? {};
    const isMade = settleId !== undefined && settleId === orderCheck.orderCheck?.settleId;
    if (!isMade && (!(await isQuickSaleReady()) || state().orderCheck.visit !== visit)) return undefined;
    if (!(await dispatch({ type: `${model}/isSettled` as const, params: request(), ...screen.refusalCallbacks })))
      return undefined;
    if (pressed !== resumed.current) return toast(t('settlementRenewed'), 3000);
    // All questions have been answered.
    if (isMade) return continueSubmitCheck(serviceProtocolVersion);
    const { skuBasicSpecialMap, autoOutboundSwitch } = state().orderCheck.orderCheck ?? {};
    // What is delivered later leaves no stock today.
    const text = !terms && getCheckoutSubmitSerializedPromptByTenant(skuBasicSpecialMap, autoOutboundSwitch);
    if (text) return setPrompt({ name: 'outbound', text });
    return continueSubmitCheck();
  }

  async function continueSubmitCheck(agreement?: string): Promise<void> {
    const { orderCheck: settlement, checkAddress, invoiceInfo, visit } = state().orderCheck;
    if (!settlement) return undefined;
    if (!checkAddress && !terms?.deposit && (terms || sendTypeOf(settlement) !== sendTypes.pickUp))
      return toast(t('selectDeliveryAddressFirst'), 3000);
    const { recycleFlag, isTermsAgreed, thirdPayConfigs } = choices;
    if (isRecycleOffered(settlement) && recycleFlag === 1 && !isTermsAgreed) return toast(t('agreeRecycleTermsFirst'));
    const isAllowed = invoiceTypeConfig(settlement, thirdPayConfigs).includes(invoiceTypeOf(invoiceInfo));
    const mistake = isAllowed ? missingInInvoice(invoiceInfo, state().orderCheck) : 'invoiceNotAllowed';
    if (mistake && !state().Common.isPublicPin) {
      toast(t(mistake), 3000);
      return openInvoice();
    }
    const services = productsOf(settlement.cartVO?.productInfos).flatMap(({ serviceSkuList }) => serviceSkuList ?? []);
    // With a deposit the terms were accepted, too.
    const needsAgreement =
      !terms?.deposit &&
      services.some((one) => Number((one as { serviceType?: number | string }).serviceType) === WITH_AGREEMENT);
    if (needsAgreement && !agreement) {
      const callBack = () => setPrompt({ name: 'agreement' });
      await dispatch({ type: `${model}/getValidAgreement` as const, callBack });
      return undefined;
    }
    return ordering(async () => {
      if (terms) return file(terms, commonOrderOf(request(), state(), settlement, agreement));
      const order = await make(orderRequestOf(request(), state(), settlement, choices, agreement));
      if (!order || state().orderCheck.visit !== visit) return;
      if (isOnTop()) await send(order);
      else {
        // Its customer isn't served as long as another page lies above. Until then nothing else becomes of it.
        isThrough.current = true;
        missed.current = () => {
          isThrough.current = false;
          void ordering(() => send(order));
        };
      }
    });
  }

  /** Makes an order of another sale, which goes its own way afterwards. */
  async function file(sale: CheckoutTerms, common: CommonOrder): Promise<void> {
    const { visit } = state().orderCheck;
    const isUnknown = () => made.current !== undefined && !made.current.order;
    const wasUnknown = isUnknown();
    const order = await make(sale.orderOf(common, state().orderCheck));
    if (state().orderCheck.visit !== visit) return;
    if (order) goOn(() => sale.goOn(order), sale.showOrders);
    // No answer for the second time: the list tells whether the order is there.
    else if (wasUnknown && isUnknown()) goOn(showMade);
  }

  async function make(params: OrderRequest): Promise<CreatedOrder | undefined> {
    const { request: earlier, order } = made.current ?? {};
    if (order && JSON.stringify(earlier) === JSON.stringify(params)) return order;
    logOperation(terms?.event ?? '提交订单');
    KivLog.i(tagOf(terms), `提交订单：${params.settleId}`);
    const answer = await covered(() => submitOrder(params));
    // Without a code nobody could go on with it, but lists show it all the same.
    const data = terms ? { orderCode: '', ...answer.data } : answer.data;
    const created = answer.success && (terms || data?.orderCode) ? data : undefined;
    if (answer.success || answer.error) made.current = { request: params, order: created };
    else {
      if (!order) made.current = undefined;
      // What was refused may have changed: the next attempt looks first.
      dispatch({ type: `${model}/setOutdated` as const, isOutdated: true });
    }
    if (!created) {
      if (terms) KivLog.i('发货定金submitOrder', `失败：${answer.code ?? ''} ${answer.message ?? ''}`);
      sayWhy(answer);
    }
    return created;
  }

  function sayWhy(answer: ServiceResult): void {
    const code = String(answer.code);
    if (answer.resCode === DRONE_REGULATION_RES_CODE && isDroneRegulationEnabledByTenant())
      setPrompt({ name: 'drone' });
    else if (SERVICE_EXPIRED.includes(code)) toast(t('serviceProductExpired'), 3000);
    else if (TOLD_IN_DIALOG.includes(code) && isOnTop())
      KivDialog.showCommonOnlyConfirm({
        title: t('tips'),
        content: whyFailed(answer, 'systemErrorPleaseTryAgainLater'),
        confirm: t('confirm'),
        showCloseIcon: true,
        onConfirm: KivDialog.hide,
      });
    else sayFailure(answer, 'systemErrorPleaseTryAgainLater');
  }

  /** Customers with assets of their own complete the order on their phone; all others pay here. */
  async function send(order: CreatedOrder): Promise<void> {
    const { Common, orderCheck } = state();
    if (isQuickSale()) {
      goOn(showBatch);
      return undefined;
    }
    const isOwnSale = !Common.salesScene && !Common.isPublicPin && !isTransfer(order);
    if (!isOwnSale || !canUseVirtualAsset.includes(settleType) || shouldDisableVirtualAsset(orderCheck.orderCheck))
      return submitProvisionalOrder(order);
    isThrough.current = true;
    const content = JSON.stringify({
      ssChannel: 1,
      ssType: settleType === orderTypeEnum.AppleEducation ? 5 : 1,
      customerPin: Common.currentCpin,
      shopId: String(Common.userInfo.shopId ?? ''),
      tempBillCode: order.orderCode,
      corvaneStoreId: '',
    });
    await dispatch({
      type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
      payload: { businessTypeCode: '2', content },
      finishCallback: () => {
        isThrough.current = false;
      },
    });
    return undefined;
  }

  /** Companies may pay by transfer: because staff say so, or the order does. */
  const isTransfer = ({ isBankTransfer }: CreatedOrder) =>
    choices.isCorporateTransfer || (isBankTransfer === true && toCompanies.includes(settleType));

  async function submitProvisionalOrder(created: CreatedOrder): Promise<void> {
    const settlement = state().orderCheck.orderCheck;
    const showList = () => void goOn(payBackMasterList);
    await dispatch({
      type: `${model}/submitProvisionalOrder` as const,
      params: { orderCode: created.orderCode, useVirtualAsset: 0 },
      callBack: (_, order) =>
        goOn(() => (isTransfer(created) ? showTransfer(order) : continueWith(order, settlement, showList)), showMade),
      failedCallBack: (isSubmitted) => goOn(() => showFailure(isSubmitted)),
    });
  }

  const unlessThrough = (work: () => Promise<void>) => () => {
    setPrompt(undefined);
    // Which says so, while the press before still waits for it.
    if (alone.isLocked()) isCashierOpening();
    return alone(async () => {
      if (!isThrough.current) await work();
      // A cashier that never answers leaves staff here: the list shows what became of the order.
      else if (isOnTop()) showMade();
    });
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
