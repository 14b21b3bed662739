/*
 * Puts the goods of one seller into the checkout model, so that their delivery can be chosen.
 * `showGoodsOf` looks for a merchant by the store id and takes the store's own goods if there is
 * none; either way the goods are dispatched together with the days that the order already has.
 * `keepCalendars` goes the other way and takes the goods from the choices back into the delivery
 * plan.
 */
import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { getPopAppliancesByStoreId } from '#/features/cart/merchant/settleGroups';
import type { Sale } from '#/shell/store';
import type { ChosenDelivery, MerchantDelivery } from '../deliveryRecords';
import { allDeliveryKinds, deliveryKinds } from '../model/deliveryKinds';
import { normalizeLargeAppliancesCalendarVOList, normalizeSmallMediumCalendarVOList } from '../model/merchantDelivery';
import { planOf } from '../model/settlementFields';
import { type CheckoutModel, checkoutOf } from '../page/useCheckout';

export type StoreId = string | number | null | undefined;

const merchantBy = (model: CheckoutModel, sale: Sale, storeId: StoreId): MerchantDelivery | undefined =>
  getPopAppliancesByStoreId(checkoutOf(model, sale).orderCheck?.popAppliancesMap, storeId) as
    | MerchantDelivery
    | undefined;

/** The days that the order has for a merchant's goods, or for the store's own. */
export function daysInOrder(model: CheckoutModel, sale: Sale, storeId?: StoreId): readonly ChosenDelivery[] {
  const merchant = merchantBy(model, sale, storeId);
  const days = checkoutOf(model, sale).orderCheck?.selectedSettleCalendarVOs ?? [];
  // A merchant without a list of its own gets all days of the order. For the store's own goods,
  // only days that carry no store id count.
  return merchant ? (merchant.selectedSettleCalendarVOs ?? days) : days.filter((day) => !normalizeSkuId(day.storeId));
}

/** The store's own goods are those to choose for, with what the order has for them. */
export async function showOwnGoods(model: CheckoutModel, sale: Sale): Promise<void> {
  const { orderCheck: settlement, ...plan } = checkoutOf(model, sale);
  // Before there is a settlement nothing is dispatched, and the choices stay as they are.
  if (!settlement) return;
  const selectVo = daysInOrder(model, sale);
  // A missing kind is sent as empty goods rather than skipped, so that the goods of a seller shown
  // before don't stay.
  await Promise.all([
    sale.dispatch({ type: `${model}/selectSmallVoInfo` as const, data: plan.smallMediumVO ?? {}, selectVo }),
    sale.dispatch({ type: `${model}/selectLagerVo` as const, data: plan.largeAppliancesVO ?? {}, selectVo }),
    sale.dispatch({ type: `${model}/selectKivLagerVo` as const, data: plan.kivLargeAppliancesVO ?? {}, selectVo }),
    sale.dispatch({
      type: `${model}/selectKivFactoryDirectVo` as const,
      data: plan.kivFactoryDirectVO ?? {},
      selectVo,
    }),
  ]);
}

/** The goods of a merchant, who has none of the company's own kinds. */
async function showMerchantGoods(
  model: CheckoutModel,
  { dispatch }: Sale,
  { smallMediumVO, largeAppliancesVO }: MerchantDelivery,
  selectVo: readonly ChosenDelivery[],
): Promise<void> {
  // The calendars are normalized in a copy; the merchant's record in the settlement isn't changed.
  const small = {
    ...smallMediumVO,
    smallMediumCalendarVOList: normalizeSmallMediumCalendarVOList(smallMediumVO?.smallMediumCalendarVOList),
  };
  const large = {
    ...largeAppliancesVO,
    largeAppliancesCalendarVOList: normalizeLargeAppliancesCalendarVOList(
      largeAppliancesVO?.largeAppliancesCalendarVOList,
    ),
  };
  // Cleared because the popup shows a card for each kind that has skus: the store's own goods of
  // these two kinds would otherwise appear among the merchant's.
  dispatch({ type: `${model}/setSelectKivLag` as const, selectKivLagVo: {} });
  dispatch({ type: `${model}/setSelectKivFactoryDirect` as const, selectKivFactoryDirectVo: {} });
  // Waits for both, so the caller goes on only when the goods of each kind have been handled.
  await Promise.all([
    dispatch({ type: `${model}/selectSmallVoInfo` as const, data: small, selectVo }),
    dispatch({ type: `${model}/selectLagerVo` as const, data: large, selectVo }),
  ]);
}

export async function showGoodsOf(model: CheckoutModel, sale: Sale, storeId: StoreId): Promise<void> {
  const merchant = merchantBy(model, sale, storeId);
  await (merchant
    ? showMerchantGoods(model, sale, merchant, daysInOrder(model, sale, storeId))
    : showOwnGoods(model, sale));
}

/** A settlement may come without calendars: those that were just chosen from stay with the goods. */
export function keepCalendars(model: CheckoutModel, sale: Sale): void {
  // `settledOn` is taken out for the plan; the rest still holds the goods being chosen for, under
  // the `choice` name of each kind.
  const { orderCheck: settlement, settledOn, ...choices } = checkoutOf(model, sale);
  if (!settlement) return;
  // The plan names the goods differently from the choices, so each kind's goods move from its
  // `choice` key to its `goods` key.
  const chosen = Object.fromEntries(
    allDeliveryKinds.map((kind) => [deliveryKinds[kind].goods, choices[deliveryKinds[kind].choice]]),
  );
  sale.dispatch({ type: `${model}/setDeliveryPlan` as const, plan: planOf(settlement, settledOn, chosen) });
}
