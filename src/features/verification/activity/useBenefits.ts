import { useState } from 'react';
import { useRecords } from '#/components/list/useRecords';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import type { Equity } from '../coupons/couponRecords';
import { equityTypeEnum } from '../coupons/enums';
import { getEquityList } from '../coupons/verifyCouponService';

/** The benefits of the customer who is served, of which one unit at a time is used. */
export function useBenefits() {
  const customerPin = useSelect((state) => state.Common.currentCpin);
  const { shopId } = useSelect((state) => state.Common.userInfo);
  const equityType = equityTypeEnum.EXPERIENCE;
  const list = useRecords({ load: getEquityList, first: { shopId, customerPin, equityType } });
  const [equityItem, setEquityItem] = useState<Equity>();
  const alone = useAlone();
  const close = () => setEquityItem(undefined);

  const toUse = useSteady((equity: Equity) => {
    if (alone.isLocked()) return;
    // What shows may be used up already: the list comes first.
    if (list.loadingState === ListLoadingStateEnum.error) list.onLoadMore();
    else setEquityItem(equity);
  });

  return {
    list,
    equityItem,
    toUse,
    close,
    async use(): Promise<void> {
      close();
      if (!equityItem) return;
      const { equityKey, sendActivityCode: activityCode } = equityItem;
      const params = { activityCode, equityKey, shopId, vexaPin: customerPin, equityType, count: 1 };
      await alone(async () => {
        await dispatch({ type: 'VerifyCoupon/useEquity', params });
        // Also after a failure: perhaps only the answer got lost, and a second try would use another unit.
        await list.reload(equityItem);
      });
    },
  };
}
