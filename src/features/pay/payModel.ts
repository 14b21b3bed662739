import { notBuilt } from '#/components/common/notBuilt';
import { defineModel } from '#/shell/store';

/** What the code on the customer's side of a terminal says about its order. */
export interface SwipeCard {
  /** Pin of the staff member who made the order. */
  shopGuidePin: string;
  tenantId: string;
  /** None for a refund. */
  payType?: string | number;
  orderNo?: string;
  orderType?: string;
  userOrderPin?: string;
}

/** Takes money through the host's cashier. */
export const pay = defineModel({
  namespace: 'Pay',
  state: {},
  effects: {
    async openVexaPaySet(_: object): Promise<void> {
      notBuilt('Pay/openVexaPaySet');
    },
    async startScanCodePay(_: { payload: SwipeCard; callback: () => void }): Promise<void> {
      notBuilt('Pay/startScanCodePay');
    },
    async doVexaPayRefund(_: { payload: SwipeCard }): Promise<void> {
      notBuilt('Pay/doVexaPayRefund');
    },
  },
});

declare module '#/shell/store' {
  interface Models {
    Pay: typeof pay;
  }
}
