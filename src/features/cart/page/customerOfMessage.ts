import { resumeCustomer, sameCustomer, serveCustomer } from '#/features/session/shared/customer';
import { getStore } from '#/shell/store';

/** Serves the customer whom a message is about. Gives back what returns to the sale that was interrupted. */
export function serveCustomerOfMessage(pin: string): () => void {
  const before = getStore().getState().Common;
  if (before.currentCpin === pin) return () => {};
  serveCustomer({ pin, isInterruption: true });
  const isServed = sameCustomer();
  return () => {
    // Someone else may have begun a sale, or signed out.
    if (isServed()) resumeCustomer(before);
  };
}
