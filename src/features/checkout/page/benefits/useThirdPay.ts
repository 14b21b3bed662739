import { useEffect, useRef } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { logOperation } from '#/shell/logOperation';
import { useSale } from '#/shell/useSale';
import { updateTreeSelection } from '../../popups/benefits/thirdPayTree';
import type { InvoiceInfo, Settlement, SettleRequest } from '../../settlementRecords';
import type {
  ChosenActivity,
  MainActivity,
  PlaceOrderConfig,
  ThirdPayActivity,
  ThirdPayLadder,
} from '../../thirdPayRecords';
import { isCompanyInvoiceKept, itemOf } from '../invoiceRules';
import { checkoutOf, useCheckout } from '../useCheckout';
import type { CheckoutScreen } from '../useCheckoutScreen';
import type { CheckoutChoices } from '../useChoices';
import { possibleInvoices, SPECIAL } from './possibleInvoices';
import { activitiesOf, isSelected, thirdPayAfter, withFirstLadder } from './toggles';

const EVENT = '三方支付确认';

const logChoice = (event: string, chosen: MainActivity | undefined) =>
  logOperation(event, `选中的三方活动:${JSON.stringify(chosen)}`);

/** Of the whole activity, where it has groups. */
const codeOf = (activity: Partial<ChosenActivity> | undefined): string | undefined =>
  activity?.mainActivityCode ?? activity?.activityCode;

/** The text that the invoice has to carry, with the codes of the goods that it is about. */
export function invoiceRemark(
  config: PlaceOrderConfig | undefined,
  settleType: number,
  settlement: Settlement | null,
): string {
  const text = itemOf(config, 'invoiceRemark') ?? '';
  if (settleType !== orderTypeEnum.normal) return text;
  const codes = (settlement?.thirdPayInfoVo?.skuList ?? []).flatMap(({ skuId }) => {
    const facts = settlement?.skuInfoMap?.[skuId];
    return facts ? [facts.upcCode ?? ''] : [];
  });
  return text.replace('{UPC}', () => codes.join());
}

const demandedTypes = (config: PlaceOrderConfig | undefined) => itemOf(config, 'invoiceType')?.split(',') ?? [];

/** The first invoice that a way to pay allows, of those that the customer can have. */
export function demandedInvoice(
  config: PlaceOrderConfig | undefined,
  possible: readonly string[] = demandedTypes(config),
): Partial<InvoiceInfo> {
  const type = demandedTypes(config).find((one) => possible.includes(one));
  if (type === SPECIAL) return { invoiceType: 1, invoiceTitle: null };
  return { invoiceType: 0, invoiceTitle: type && type !== '1' ? 1 : 0 };
}

/** Discounts that ways to pay grant. */
export function useThirdPay(
  { alone, request, settleType }: CheckoutScreen,
  { choices, choose }: CheckoutChoices,
  settle: () => SettleRequest,
  hide: () => void,
) {
  const { settlement: model } = useSaleKind();
  const sale = useSale();
  const { dispatch } = sale;
  const checkout = () => checkoutOf(model, sale);

  // The remark that it demands comes and goes with it, and names the goods that the order has now.
  const demandedRemark = useCheckout(({ orderCheck }) =>
    Number(orderCheck?.thirdPayDiscount) > 0 ? invoiceRemark(choices.thirdPayConfigs, settleType, orderCheck) : '',
  );
  const ownRemark = useRef('');
  const staffRemark = useRef('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: what staff write instead stays until another is demanded
  useEffect(() => {
    if (demandedRemark === ownRemark.current) return;
    const { remarks } = checkout();
    // An empty remark is theirs, too.
    if (!remarks || remarks !== ownRemark.current) staffRemark.current = remarks;
    dispatch({ type: `${model}/setRemarks` as const, remarks: demandedRemark || staffRemark.current });
    ownRemark.current = demandedRemark;
  }, [demandedRemark]);

  /** The invoices to choose from. Whether the customer can have a special one is found out now, not at the end. */
  async function invoicesFor(config: PlaceOrderConfig | undefined): Promise<readonly string[] | undefined> {
    const demanded = demandedTypes(config);
    return demanded[0] === SPECIAL ? possibleInvoices(model, settleType, config, sale) : demanded;
  }
  async function setDemandedInvoice(config: PlaceOrderConfig | undefined): Promise<void> {
    const possible = await invoicesFor(config);
    if (possible)
      dispatch({ type: `${model}/updateInvoiceInfo` as const, invoiceInfo: demandedInvoice(config, possible) });
  }

  /** The activity whose demands are known here. */
  const known = useRef<string>(undefined);

  async function submit(activityList: readonly ChosenActivity[] | undefined, isNewForm: boolean): Promise<void> {
    const { totalPayPrice, thirdPayInfoVo } = checkout().orderCheck ?? {};
    const skuList = isNewForm ? thirdPayInfoVo?.skuList : undefined;
    const params = { ...settle(), activityList, totalPayPrice, skuList };
    await dispatch({
      type: `${model}/submitThirdPay` as const,
      params,
      savedCallBack(answer) {
        known.current = codeOf(activityList?.[0]);
        if (Number(answer.thirdPayDiscount) > 0) choose({ thirdPayConfigs: answer.placeOrderConfigs?.[0] });
        if (!isNewForm) return;
        const available = answer.thirdPayInfoVo?.availableMainActivityVoList;
        const granted = available?.find(isSelected);
        logChoice(`${EVENT}接口-返回的选中三方活动`, granted);
        void dispatch({ type: `${model}/updateMainActInfo` as const, availableMainActivityVoList: available });
        if (granted?.realNameAuth || granted?.idInTaxNum) toast(t('invoiceAfterOrdering'));
      },
      callBack({ thirdPayDiscount, placeOrderConfigs }) {
        hide();
        if (!(Number(thirdPayDiscount) > 0)) return;
        const config = placeOrderConfigs?.[0];
        const isKept = isCompanyInvoiceKept(checkout(), config);
        if (!isNewForm) {
          if (isKept) return;
          dispatch({ type: `${model}/initInvoiceInfo` as const });
          void invoicesFor(config);
          return;
        }
        if (!isKept) void setDemandedInvoice(config);
        // Some activities count only when the goods arrive in time.
        const settleData = settle();
        const { locationId } = settleData;
        void dispatch({ type: `${model}/queryAllDeliveryInfo` as const, settleData, locationId });
      },
    });
  }

  const chosenIn = (settlement: Settlement | null) => {
    const { availableMainActivityVoList, availableActivityVoList } = settlement?.thirdPayInfoVo ?? {};
    const main = availableMainActivityVoList?.find(isSelected);
    return { main, single: main ? undefined : availableActivityVoList?.find(isSelected) };
  };
  const chosenCode = useCheckout(({ orderCheck }) => {
    const { main, single } = chosenIn(orderCheck);
    return codeOf(main ?? single);
  });
  // The order has an activity of which this page has had no answer: that was lost, or a colleague has chosen it. Saved
  // once more, it tells what it demands.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each activity
  useEffect(() => {
    // When a page is drawn for the first time, its own settlement hasn't come yet.
    const { main, single } = chosenIn(checkout().orderCheck);
    if (!chosenCode || chosenCode === known.current || codeOf(main ?? single) !== chosenCode) return;
    known.current = chosenCode;
    const activityList = main ? activitiesOf(main) : single && [withFirstLadder(single)];
    if (activityList) void submit(activityList, main !== undefined);
  }, [chosenCode]);

  return {
    onSelectThirdPay(choice: { selectedItem: ThirdPayActivity; selectedLadderItem: ThirdPayLadder }): void {
      const { thirdPayInfoVo } = checkout();
      if (!thirdPayInfoVo) return;
      const changed = thirdPayAfter(thirdPayInfoVo, choice.selectedItem, choice.selectedLadderItem);
      dispatch({ type: `${model}/setThirdPayInfoVo` as const, thirdPayInfoVo: changed });
    },

    onSureThirdPay: () =>
      alone(async () => {
        logOperation(EVENT);
        const activities = checkout().thirdPayInfoVo?.availableActivityVoList ?? [];
        if (!activities.length) return hide();
        const chosen = activities.find(isSelected);
        await submit(chosen && [withFirstLadder(chosen)], false);
        return undefined;
      }),

    onSelectThirdPayNew: ({ mainActivityList }: { mainActivityList: readonly MainActivity[] | null }) =>
      alone(() => {
        const { userPin } = request();
        const { totalPayPrice, thirdPayInfoVo } = checkout().orderCheck ?? {};
        const params = { settleType, userPin, totalPayPrice, mainActivityList, skuList: thirdPayInfoVo?.skuList };
        return dispatch({ type: `${model}/checkThirdPay` as const, params });
      }),

    onSureThirdPayNew: () =>
      alone.afterwards(async () => {
        logOperation(EVENT);
        // As the last check has left them: the popup may still have shown those before.
        const activities = updateTreeSelection(checkout().thirdPayInfoVo?.availableMainActivityVoList ?? []);
        if (!activities.length) return hide();
        const chosen = activities.find(isSelected);
        logChoice(`${EVENT}-选中的三方活动`, chosen);
        const activityList = chosen && activitiesOf(chosen);
        if (chosen && !activityList) return toast(t('selectActivityTier'), 3000);
        await submit(activityList, true);
        return undefined;
      }),
  };
}
