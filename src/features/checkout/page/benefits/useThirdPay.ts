import { toast } from '#/components/common/KivToast';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { InvoiceInfo, Settlement, SettleRequest } from '../../records';
import type {
  ChosenActivity,
  MainActivity,
  PlaceOrderConfig,
  ThirdPayActivity,
  ThirdPayAnswer,
  ThirdPayLadder,
} from '../../thirdPayRecords';
import { itemOf } from '../invoiceRules';
import { logOperation } from '../logOperation';
import type { CheckoutScreen } from '../useCheckoutScreen';
import type { CheckoutChoices } from '../useChoices';
import { activitiesOf, isSelected, thirdPayAfter, withFirstLadder } from './toggles';

const EVENT = '三方支付确认';
const checkout = () => getStore().getState().orderCheck;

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

/** The first invoice that a way to pay allows. */
export function demandedInvoice(config: PlaceOrderConfig | undefined): Partial<InvoiceInfo> {
  const [type] = itemOf(config, 'invoiceType')?.split(',') ?? [];
  if (type === '3') return { invoiceType: 1, invoiceTitle: null };
  return { invoiceType: 0, invoiceTitle: type && type !== '1' ? 1 : 0 };
}

/** Discounts that ways to pay grant. */
export function useThirdPay(
  { alone, request, settleType }: CheckoutScreen,
  { choose }: CheckoutChoices,
  settle: () => SettleRequest,
  hide: () => void,
) {
  const setRemarks = (remarks: string) => dispatch({ type: 'orderCheck/setRemarks', remarks });

  /** What the chosen activity demands of the order. */
  function applyDemands({ thirdPayDiscount, placeOrderConfigs }: ThirdPayAnswer): PlaceOrderConfig | undefined | false {
    if (!(Number(thirdPayDiscount) > 0)) {
      setRemarks('');
      return false;
    }
    const config = placeOrderConfigs?.[0];
    choose({ thirdPayConfigs: config });
    setRemarks(invoiceRemark(config, settleType, checkout().orderCheck));
    return config;
  }

  const submit = (
    activityList: readonly ChosenActivity[] | undefined,
    isNewForm: boolean,
    callBack: (answer: ThirdPayAnswer) => void,
  ) => {
    const { totalPayPrice, thirdPayInfoVo } = checkout().orderCheck ?? {};
    const skuList = isNewForm ? thirdPayInfoVo?.skuList : undefined;
    const params = { ...settle(), activityList, totalPayPrice, skuList };
    return dispatch({ type: 'orderCheck/submitThirdPay', params, callBack });
  };

  return {
    onSelectThirdPay(choice: { selectedItem: ThirdPayActivity; selectedLadderItem: ThirdPayLadder }): void {
      const { thirdPayInfoVo } = checkout();
      if (!thirdPayInfoVo) return;
      const changed = thirdPayAfter(thirdPayInfoVo, choice.selectedItem, choice.selectedLadderItem);
      dispatch({ type: 'orderCheck/setThirdPayInfoVo', thirdPayInfoVo: changed });
    },

    onSureThirdPay: () =>
      alone(async () => {
        logOperation(EVENT);
        const activities = checkout().thirdPayInfoVo?.availableActivityVoList ?? [];
        if (!activities.length) return hide();
        const chosen = activities.find(isSelected);
        await submit(chosen && [withFirstLadder(chosen)], false, (answer) => {
          if (applyDemands(answer) !== false) dispatch({ type: 'orderCheck/initInvoiceInfo' });
          hide();
        });
        return undefined;
      }),

    onSelectThirdPayNew: ({ mainActivityList }: { mainActivityList: readonly MainActivity[] | null }) =>
      alone(() => {
        const { userPin } = request();
        const { totalPayPrice, thirdPayInfoVo } = checkout().orderCheck ?? {};
        const params = { settleType, userPin, totalPayPrice, mainActivityList, skuList: thirdPayInfoVo?.skuList };
        return dispatch({ type: 'orderCheck/checkThirdPay', params });
      }),

    onSureThirdPayNew: (activities: readonly MainActivity[]) =>
      alone(async () => {
        const main = activities.find(isSelected);
        logOperation(EVENT, `选中的三方活动:${main?.mainActivityCode ?? ''}`);
        if (!activities.length) return hide();
        const activityList = main && activitiesOf(main);
        if (main && !activityList) return toast(t('selectActivityTier'), 3000);
        await submit(activityList, true, (answer) => {
          const available = answer.thirdPayInfoVo?.availableMainActivityVoList;
          const granted = available?.find(isSelected);
          void dispatch({ type: 'orderCheck/updateMainActInfo', availableMainActivityVoList: available });
          if (granted?.realNameAuth || granted?.idInTaxNum) toast(t('invoiceAfterOrdering'));
          const config = applyDemands(answer);
          if (config !== false) {
            dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo: demandedInvoice(config) });
            // Some activities count only when the goods arrive in time.
            const settleData = settle();
            const { locationId } = settleData;
            void dispatch({ type: 'orderCheck/queryAllDeliveryInfo', settleData, locationId });
          }
          hide();
        });
        return undefined;
      }),
  };
}
