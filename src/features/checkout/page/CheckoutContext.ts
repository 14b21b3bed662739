import { createContext, useContext } from 'react';
import type { CheckoutChoices } from './useChoices';

/** What the parts of the page need to know of it. */
interface CheckoutPage extends CheckoutChoices {
  /** One of `orderTypeEnum`: what is sold, and so what the order may have. Requests may name another one. */
  settleType: number;
  /** The customer is the store's public one. */
  isPublicPin: boolean;
}

export const CheckoutContext = createContext<CheckoutPage | undefined>(undefined);

export function useCheckoutPage(): CheckoutPage {
  const page = useContext(CheckoutContext);
  if (!page) throw new Error('outside the checkout page');
  return page;
}
