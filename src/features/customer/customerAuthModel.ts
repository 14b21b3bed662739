import { notBuilt } from '#/components/common/notBuilt';
import type { IntentionsListInfo } from '#/features/session/common/sale';
import type { ServiceResult } from '#/net/result';
import { defineModel } from '#/shell/store';

/** What a scanned code belongs to. */
export interface CodeOwner {
  pin?: string;
  intentionInfo?: IntentionsListInfo;
}

export interface CustomerCode {
  params: { scanType?: string; content: string; isIntentionsList?: boolean };
  /** Gets the answer for the code of a large screen or an intention list, else the pin of the chosen customer. */
  callback?: (result: ServiceResult<CodeOwner> | string) => void;
}

/** Finds out who is being served. */
export const customerAuth = defineModel({
  namespace: 'CustomerAuth',
  state: {},
  effects: {
    async resolveCustomerCode(_: CustomerCode): Promise<void> {
      notBuilt('CustomerAuth/resolveCustomerCode');
    },
  },
});

declare module '#/shell/store' {
  interface Models {
    CustomerAuth: typeof customerAuth;
  }
}
