import type { ReactNode } from 'react';
import type { MessageKey } from '#/i18n/i18n';
import type { CheckoutState } from '../model/checkoutModel';
import type { CreatedOrder, OrderRequest } from '../settlementRecords';

/** What every order says. */
export type CommonOrder = Omit<OrderRequest, 'invoiceDTO'>;

/** A deposit that becomes a sale. Its customer isn't the one who is served, and has agreed on the delivery already. */
export interface PaidDeposit {
  trialOrderCode: string;
  userPin: string;
  /** It is the store's public one. Where nobody says so, the pin tells. */
  isCommonPin?: boolean;
}

/** What is different about the orders of another kind of sale. */
export interface CheckoutTerms {
  /** One of `orderTypeEnum`. */
  settleType: number;
  /** What is settled, where that isn't a cart. */
  deposit?: PaidDeposit;
  title?: MessageKey;
  /** Stands above all else. */
  notice?: ReactNode;
  /** What the log calls its page, and its order. */
  tag: string;
  event: string;
  orderOf: (order: CommonOrder, checkout: CheckoutState) => OrderRequest;
  /** The order is made. */
  goOn: (order: CreatedOrder) => void;
  /** Closes the checkout for the list that tells what became of an order, also when its answer was lost. */
  showOrders: () => void;
}
