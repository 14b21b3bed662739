import { forgetCustomer, sameCustomer, serveCustomer } from '#/features/session/customer';
import { getStore, type Sale } from '#/shell/store';

/** Serves the customer whom a message is about: the sale under way was put aside for it. Gives back what ends that. */
export function serveCustomerOfMessage(pin: string, sale: Sale = getStore()): () => void {
  serveCustomer({ pin }, sale);
  const isServed = sameCustomer(sale);
  return () => {
    // Someone else may have begun a sale, or signed out.
    if (isServed()) forgetCustomer(sale);
  };
}
