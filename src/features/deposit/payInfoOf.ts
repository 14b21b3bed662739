import type { PayOrderType } from '#/features/pay/payRecords';
import { getStore } from '#/shell/store';

interface PaidDocument {
  orderNo: string;
  /** Whose money it is. */
  userOrderPin: string;
  orderType: PayOrderType;
}

/** A payment that this staff member takes. */
export function payInfoOf(document: PaidDocument) {
  const { userInfo, shopInfo } = getStore().getState().Common;
  return {
    ...document,
    cashierName: userInfo.userName ?? '',
    cashierPin: userInfo.pin,
    shopId: shopInfo.id ?? userInfo.shopId ?? '',
    orderAmount: null,
    payAmount: null,
  };
}
