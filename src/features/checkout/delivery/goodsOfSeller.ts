import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { getPopAppliancesByStoreId } from '#/features/cart/merchant/settleGroups';
import { dispatch, getStore } from '#/shell/store';
import type { ChosenDelivery, MerchantDelivery } from '../deliveryRecords';
import { allDeliveryKinds, deliveryKinds } from '../model/deliveryKinds';
import { normalizeLargeAppliancesCalendarVOList, normalizeSmallMediumCalendarVOList } from '../model/merchantDelivery';
import { planOf } from '../model/settlementFields';

export type StoreId = string | number | null | undefined;

const state = () => getStore().getState().orderCheck;

const merchantBy = (storeId: StoreId): MerchantDelivery | undefined =>
  getPopAppliancesByStoreId(state().orderCheck?.popAppliancesMap, storeId) as MerchantDelivery | undefined;

/** The days that the order has for a merchant's goods, or for the store's own. */
export function daysInOrder(storeId?: StoreId): readonly ChosenDelivery[] {
  const merchant = merchantBy(storeId);
  const days = state().orderCheck?.selectedSettleCalendarVOs ?? [];
  return merchant ? (merchant.selectedSettleCalendarVOs ?? days) : days.filter((day) => !normalizeSkuId(day.storeId));
}

/** The store's own goods are those to choose for, with what the order has for them. */
export async function showOwnGoods(): Promise<void> {
  const { orderCheck: settlement, ...plan } = state();
  if (!settlement) return;
  const selectVo = daysInOrder();
  await Promise.all([
    dispatch({ type: 'orderCheck/selectSmallVoInfo', data: plan.smallMediumVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectLagerVo', data: plan.largeAppliancesVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectKivLagerVo', data: plan.kivLargeAppliancesVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectKivFactoryDirectVo', data: plan.kivFactoryDirectVO ?? {}, selectVo }),
  ]);
}

/** The goods of a merchant, who has none of the company's own kinds. */
async function showMerchantGoods(
  { smallMediumVO, largeAppliancesVO }: MerchantDelivery,
  selectVo: readonly ChosenDelivery[],
): Promise<void> {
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
  dispatch({ type: 'orderCheck/setSelectKivLag', selectKivLagVo: {} });
  dispatch({ type: 'orderCheck/setSelectKivFactoryDirect', selectKivFactoryDirectVo: {} });
  await Promise.all([
    dispatch({ type: 'orderCheck/selectSmallVoInfo', data: small, selectVo }),
    dispatch({ type: 'orderCheck/selectLagerVo', data: large, selectVo }),
  ]);
}

export async function showGoodsOf(storeId: StoreId): Promise<void> {
  const merchant = merchantBy(storeId);
  await (merchant ? showMerchantGoods(merchant, daysInOrder(storeId)) : showOwnGoods());
}

/** A settlement may come without calendars: those that were just chosen from stay with the goods. */
export function keepCalendars(): void {
  const { orderCheck: settlement, settledOn, ...choices } = state();
  if (!settlement) return;
  const chosen = Object.fromEntries(
    allDeliveryKinds.map((kind) => [deliveryKinds[kind].goods, choices[deliveryKinds[kind].choice]]),
  );
  dispatch({ type: 'orderCheck/setDeliveryPlan', plan: planOf(settlement, settledOn, chosen) });
}
