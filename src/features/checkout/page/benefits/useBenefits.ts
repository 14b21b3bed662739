/*
 * Keeps which popup of the checkout is open and supplies the handlers behind the popups. Choices
 * are kept in the checkout model that belongs to the kind of sale, and many are checked by a
 * request at each press. Confirming is a separate step: the handler reads the model again, sends
 * what is selected and passes a callback that closes the popup. Requests that must not overlap run
 * through `alone`, and `alone.afterwards` lets a confirmation wait for a check still under way.
 * The handlers for payment offers come from `useThirdPay` and are merged into the result.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { handleLocationId } from '#/features/cart/settle/locationId';
import { orderTypeEnum, submitDiscountType } from '#/features/cart/settle/orderTypes';
import { useSaleKind } from '#/features/product/saleKind';
import { KivMainUtil } from '#/host/KivMainUtil';
import { t } from '#/i18n/i18n';
import { logOperation } from '#/shell/logOperation';
import { useSale } from '#/shell/useSale';
import type { Coupon, DailyDeposit, DiscountActivity, DiscountInfo, RebateActivity } from '../../benefitRecords';
import type { TradeInChoice } from '../../popups/benefits/OrderTradeInPopup';
import type { InvoiceInfo, SettleRequest } from '../../settlementRecords';
import { isCompanyInvoiceKept } from '../invoiceRules';
import { checkoutOf } from '../useCheckout';
import type { CheckoutScreen } from '../useCheckoutScreen';
import type { CheckoutChoices } from '../useChoices';
import { possibleInvoices } from './possibleInvoices';
import { chosenTradeIns, couponInfoOf, couponsAfter, discountsAfter, isSelected, tradeInAfter } from './toggles';
import { useThirdPay } from './useThirdPay';

export type PopupKey =
  | ('coupon' | 'dropPrice' | 'invoice' | 'remark' | 'rebate' | 'dailyDeposit' | 'variousMatesDiscount')
  | ('shopExclusive' | 'tradeIn' | 'thirdPay' | 'thirdPayNew' | 'externalOrderCode' | 'bundleDeal');

/** The popups in which staff change the order, and what a choice in them does. */
export function useBenefits(screen: CheckoutScreen, chosen: CheckoutChoices) {
  const { alone, request, settleType } = screen;
  const [popup, setPopup] = useState<PopupKey>();
  const { settlement: model } = useSaleKind();
  const sale = useSale();
  const { dispatch } = sale;
  // A function and not a value, because handlers go on after waiting, when the state seen by the
  // last render may be out of date.
  const checkout = () => checkoutOf(model, sale);

  async function openPopup(key: PopupKey): Promise<void> {
    // What was chosen and not confirmed is no part of the sum.
    dispatch({ type: `${model}/restoreChoices` as const });
    // Only the invoice popup has a condition. It stays shut when no invoice is possible, and also
    // when the checkout has closed during the look-up, which gives `undefined`.
    if (key === 'invoice' && !(await possibleInvoices(model, settleType, chosen.choices.thirdPayConfigs, sale))?.length)
      return;
    setPopup(key);
  }
  function hide(): void {
    // Done at each closing, whether or not the popup had switched the keyboard manager off.
    KivMainUtil.setKeyboardManagerEnable(true);
    setPopup(undefined);
  }
  // The common part of what is sent: the page's request with the address now in the checkout. The
  // address is spread last, so it replaces fields of the same name; without one the request goes
  // out as it is.
  function settle(): SettleRequest {
    const { checkAddress } = checkout();
    return {
      ...request(),
      ...(checkAddress && { locationId: handleLocationId(checkAddress), addressVO: checkAddress }),
    };
  }
  // Gets `settle` and `hide` from here, so payment offers are sent with the same address and close
  // the same popup as the rest.
  const thirdPay = useThirdPay(screen, chosen, settle, hide);

  // Coupons are saved as type 1 and the drop price as type 0. It doesn't use `alone` itself, since
  // its callers do, each in its own way.
  const saveDiscounts = (discountType: 0 | 1, discountInfoList: readonly DiscountInfo[]) =>
    dispatch({
      type: `${model}/checkDropCoupon` as const,
      params: { ...settle(), discountType, discountInfoList },
      callBack: hide,
    });

  // Serves the store discounts and the bundle deals, which differ here only in `type`.
  const saveActivities = (activities: readonly DiscountActivity[] | null | undefined, type: number) =>
    alone(() => {
      logOperation('异业折扣确认');
      const selected = activities?.filter(isSelected) ?? [];
      // With nothing selected, `undefined` is sent in place of an empty list.
      const selectedActInfoList = selected.length ? selected : undefined;
      const params = { ...settle(), selectedActInfoList, type };
      return dispatch({ type: `${model}/submitVariousMatesDiscount` as const, params, callBack: hide });
    });

  /** What rebates depend on. */
  function rebateBasis() {
    // Takes address, totals and coupons from the settlement. Coupons pressed but not yet confirmed
    // are in `selectCoupon` and so have no influence on the rebates.
    const { orderCheck: settlement } = checkout();
    return {
      ...request(),
      addressVO: settlement?.addressVO,
      totalPrice: settlement?.totalPrice,
      shopDirectCouponPrice: settlement?.shopDirectCouponPrice,
      preStoreCouponSelectedNum: settlement?.preStoreCouponSelectedNum,
      manFanCouponSelectedNum: settlement?.manFanCouponSelectedNum,
      vsSuitPromotion: settlement?.vsSuitPromotion,
      availableCouponVOs: settlement?.availableCouponVOs?.filter(isSelected) ?? [],
    };
  }
  // Runs inside `checkReCouponActivity`, which already holds the turn, so it doesn't ask `alone`
  // for another.
  function submitRebate(): Promise<void> {
    logOperation('返券活动确认');
    const { reAvailableCouponActivityVOs, danFanReAvailableCouponActivityVOs } = checkout().selectSettle;
    // The two kinds of rebate are shown apart but sent as one list.
    const all = [...(reAvailableCouponActivityVOs ?? []), ...(danFanReAvailableCouponActivityVOs ?? [])];
    const params = { ...settle(), reAvailableCouponActivityVOs: all.filter(isSelected) };
    return dispatch({ type: `${model}/submitSelect` as const, params, callBack: hide });
  }
  /** With `isConfirmed` a choice that holds is saved at once. */
  const checkReCouponActivity = (isConfirmed = false) =>
    (isConfirmed ? alone.afterwards : alone)(async () => {
      // Read only when its turn has come, so a confirmation that had to wait sees the result of
      // the choice before it.
      const { orderCheck: settlement, selectSettle } = checkout();
      // Turned true by the callback alone, so a check that ends without calling back saves
      // nothing. Saving comes after the `await` and not in the callback, which makes it part of
      // the promise that `alone` is given.
      let isAllowed = false;
      await dispatch({
        type: `${model}/danFanCheck` as const,
        params: {
          ...rebateBasis(),
          settleId: settlement?.settleId,
          totalPromotionPrice: settlement?.totalPromotionPrice,
          suitPromotion: settlement?.suitPromotion,
          skuInfoMap: settlement?.skuInfoMap,
          reAvailableCouponActivityVOs: selectSettle.reAvailableCouponActivityVOs?.filter(isSelected) ?? [],
          danFanReAvailableCouponActivityVOs: selectSettle.danFanReAvailableCouponActivityVOs,
        },
        showToast: isConfirmed,
        callBack: () => {
          isAllowed = isConfirmed;
        },
      });
      if (isAllowed) await submitRebate();
    });

  return {
    popup,
    openPopup,
    hide,
    ...thirdPay,

    onSelectCoupon: (coupon: Coupon) =>
      alone(() => {
        const { orderCheck: settlement, selectCoupon } = checkout();
        // A missing count becomes `NaN`, which isn't above 0, and so counts as no reduction.
        const hasReduction = Number(settlement?.manFanCouponSelectedNum) > 0;
        const availableCouponVOs = couponsAfter(coupon, selectCoupon.availableCouponVOs ?? [], hasReduction);
        // Refused before anything is sent, so the coupons chosen so far stay as they are.
        if (!availableCouponVOs) return toast(t('selMaxOnePrepaidVoucher'), 3000);
        // Takes three fields out of the request; the names with underscores only serve to leave
        // them out of `buyer`.
        const { userLevel: _, flagInfo: __, addressVO: ___, ...buyer } = settle();
        const params = {
          ...buyer,
          availableCouponVOs,
          totalFreight: settlement?.totalFreight,
          skuIdFreightMap: settlement?.skuIdFreightMap ?? {},
          freightAmountVO: settlement?.freightAmountVO ?? {},
          reCouponActivitySelected: settlement?.reCouponActivitySelected,
          danFanReCouponActivitySelected: settlement?.danFanReCouponActivitySelected,
        };
        return dispatch({ type: `${model}/checkCoupon` as const, params });
      }),
    // Waits for a coupon check still running and reads the coupons after it, so the last press
    // counts.
    onSureCoupon: () =>
      alone.afterwards(() => {
        logOperation('优惠券确认');
        return saveDiscounts(
          1,
          (checkout().selectCoupon.availableCouponVOs ?? []).filter(isSelected).map(couponInfoOf),
        );
      }),
    onChangeDropPrice: (discountPrice: string) =>
      alone(() => {
        if (settleType === orderTypeEnum.deliveryDepositTransfer) logOperation('转销售门店立减确认');
        return saveDiscounts(0, [{ assetType: 0, discountType: 0, discountPrice }]);
      }),

    onSelectDailyDeposit: (deposit: DailyDeposit) =>
      alone(() => {
        const deposits = checkout().dailyDeposit.availableDailyDepositVos ?? [];
        // The pressed deposit flips and the others stay, so several can be chosen. With 1 and 2
        // chosen, a press on 2 sends 1 alone, and a press on 3 sends all three.
        const selectedDailyDepositVOs = deposits
          .filter((one) => (one.depositNum === deposit.depositNum ? !deposit.selected : one.selected))
          .map(({ depositNum }) => ({ depositNum, selected: true }));
        // Nothing is sent when no deposits are on offer. When there are some but the last chosen
        // one was taken back, the empty list does go out.
        if (!deposits.length) return undefined;
        return dispatch({
          type: `${model}/checkDailyDeposit` as const,
          params: { ...settle(), addressVO: checkout().orderCheck?.addressVO, selectedDailyDepositVOs },
        });
      }),
    onSureDailyDeposit: () =>
      alone.afterwards(() => {
        const isOfDelivery = settleType === orderTypeEnum.deliveryDeposit;
        logOperation(isOfDelivery ? '发货定金日常订金确认' : '日常订金确认');
        // Confirming sends the amounts too, where the check at each press sends just number and
        // flag.
        const selectedDailyDepositVOs = (checkout().dailyDeposit.availableDailyDepositVos ?? [])
          .filter(isSelected)
          .map(({ depositNum, selected, availableAmount, currentUseAmount }) => ({
            depositNum,
            selected,
            availableAmount,
            currentUseAmount,
          }));
        const params = { ...settle(), addressVO: checkout().orderCheck?.addressVO, selectedDailyDepositVOs };
        return dispatch({ type: `${model}/saveDailyDeposit` as const, params, callBack: hide });
      }),

    // Changes the model only; nothing is sent before the choice is confirmed.
    onSelectVariousMatesDiscount(activity: DiscountActivity): void {
      const variousMatesDiscount = discountsAfter(activity, checkout().variousMatesDiscount);
      dispatch({ type: `${model}/setVariousMatesDiscount` as const, variousMatesDiscount });
    },
    // Puts the edited activity in the place of the one with the same id. If none has that id, the
    // list keeps its contents.
    onChangeVariousMatesDiscount(activity: DiscountActivity): void {
      const variousMatesDiscount = checkout().variousMatesDiscount.map((one) =>
        one.activityId === activity.activityId ? activity : one,
      );
      dispatch({ type: `${model}/setVariousMatesDiscount` as const, variousMatesDiscount });
    },
    // Saves the activities that the popup hands over, not the list in the model.
    onSureVariousMatesDiscount: (activities?: readonly DiscountActivity[] | null) =>
      saveActivities(activities, submitDiscountType.ShopExclusive),
    onSureBundleDeal: (activities?: readonly DiscountActivity[]) =>
      saveActivities(activities, submitDiscountType.BundleDeal),

    onSelectTradeIn({ selectedItem, selectedActivityItem, selectedLadderItem }: TradeInChoice): void {
      const { tradeInInfoVo } = checkout();
      if (!tradeInInfoVo) return;
      const changed = tradeInAfter(tradeInInfoVo, selectedItem, selectedActivityItem, selectedLadderItem);
      dispatch({ type: `${model}/setTradeInInfoVo` as const, tradeInInfoVo: changed });
    },
    onSureTradeIn: () =>
      alone(() => {
        logOperation('以旧换新确认');
        const picked = chosenTradeIns(checkout().tradeInInfoVo);
        const selectedTradeInInfoVo = picked.length ? picked : undefined;
        // Resets the invoice only if a trade-in was picked and the present invoice can't go with
        // it. Taking back a trade-in leaves the invoice alone, and the popup closes either way.
        const callBack = () => {
          // Not every invoice goes with it.
          if (picked.length && !isCompanyInvoiceKept(checkout(), chosen.choices.thirdPayConfigs))
            dispatch({ type: `${model}/initInvoiceInfo` as const });
          hide();
        };
        const params = { ...settle(), selectedTradeInInfoVo };
        return dispatch({ type: `${model}/submitTradeIn` as const, params, callBack });
      }),

    onSelectRebate: (activity: RebateActivity) =>
      alone(() => {
        const settleItem = { ...activity, selected: !activity.selected };
        // One rebate at most: the request has the pressed one alone, or an empty list if the press
        // took it back.
        const reAvailableCouponActivityVOs = settleItem.selected ? [settleItem] : [];
        const params = { ...rebateBasis(), reAvailableCouponActivityVOs };
        return dispatch({ type: `${model}/chooseSettle` as const, params, settleItem });
      }),
    onSelectDanFan: (settleItem: RebateActivity) =>
      void dispatch({ type: `${model}/chooseDanFanSettle` as const, settleItem }),
    checkReCouponActivity,

    // Neither this nor `submitInvoice` closes the popup; it has `onHide` for that.
    submitRemarks: (remarks: string) => dispatch({ type: `${model}/setRemarks` as const, remarks }),
    submitInvoice(invoiceInfo: Partial<InvoiceInfo>): void {
      // Nothing stays of an invoice of another kind.
      dispatch({ type: `${model}/initInvoiceInfo` as const });
      // The `null` stands first, so a title in the given invoice replaces it. An invoice without
      // one ends with `null` and not with the title that the reset has set.
      dispatch({ type: `${model}/updateInvoiceInfo` as const, invoiceInfo: { invoiceTitle: null, ...invoiceInfo } });
    },
  };
}

/**
 * Derived from the hook, so a handler added to its result is known to `CheckoutPopups` without a
 * second declaration.
 */
export type Benefits = ReturnType<typeof useBenefits>;
