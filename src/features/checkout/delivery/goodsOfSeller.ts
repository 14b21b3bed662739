import { normalizeSkuId } from '#/features/cart/merchant/ids';
import { getPopAppliancesByStoreId } from '#/features/cart/merchant/settleGroups';
import { dispatch, getStore } from '#/shell/store';
import type { MerchantDelivery } from '../deliveryRecords';
import { allDeliveryKinds, deliveryKinds } from '../model/deliveryKinds';
import {
  normalizeLargeAppliancesCalendarVOList,
  normalizeSmallMediumCalendarVOList,
  preferAppliancesCalendarLists,
} from '../model/merchantDelivery';

export type StoreId = string | number | null | undefined;

const state = () => getStore().getState().orderCheck;

/** The store's own goods are those to choose for, with what the order has for them. */
export async function showOwnGoods(): Promise<void> {
  const { orderCheck: settlement, ...plan } = state();
  if (!settlement) return;
  const selectVo = settlement.selectedSettleCalendarVOs?.filter(({ storeId }) => !normalizeSkuId(storeId));
  await Promise.all([
    dispatch({ type: 'orderCheck/selectSmallVoInfo', data: plan.smallMediumVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectLagerVo', data: plan.largeAppliancesVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectKivLagerVo', data: plan.kivLargeAppliancesVO ?? {}, selectVo }),
    dispatch({ type: 'orderCheck/selectKivFactoryDirectVo', data: plan.kivFactoryDirectVO ?? {}, selectVo }),
  ]);
}

/** The goods of a merchant, who has none of the company's own kinds. */
async function showMerchantGoods(
  settlement: { selectedSettleCalendarVOs?: MerchantDelivery['selectedSettleCalendarVOs'] },
  merchant: MerchantDelivery,
): Promise<void> {
  const { smallMediumVO, largeAppliancesVO } = merchant;
  const selectVo = merchant.selectedSettleCalendarVOs ?? settlement.selectedSettleCalendarVOs;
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
  const { orderCheck: settlement } = state();
  const merchant = getPopAppliancesByStoreId(settlement?.popAppliancesMap, storeId) as MerchantDelivery | undefined;
  await (settlement && merchant ? showMerchantGoods(settlement, merchant) : showOwnGoods());
}

/** A settlement may come without calendars: those that were just chosen from stay with the goods. */
export function keepCalendars(): void {
  const { orderCheck: settlement, ...choices } = state();
  const plan = Object.fromEntries(
    allDeliveryKinds.map((kind) => {
      const { goods, calendars, choice } = deliveryKinds[kind];
      const own = settlement?.[goods];
      return [goods, own ? preferAppliancesCalendarLists(own, choices[choice], calendars) : null];
    }),
  );
  dispatch({ type: 'orderCheck/setDeliveryPlan', plan });
}
