import { forgetCustomer, sameCustomer, serveCustomer } from '#/features/session/shared/customer';

/** Serves the customer whom a message is about: the sale under way was put aside for it. Gives back what ends that. */
export function serveCustomerOfMessage(pin: string): () => void {
  serveCustomer({ pin });
  const isServed = sameCustomer();
  return () => {
    // Someone else may have begun a sale, or signed out.
    if (isServed()) forgetCustomer();
  };
}
