/*
 * Switches the session to the customer of a message and fetches a batch for them, whose code then
 * becomes that of the current quick sale. The status runs from loading to ready or failed, and
 * reload repeats the fetch without serving the customer anew. Without a pin there is nothing to
 * fetch and the status is ready from the start.
 */
import { useLayoutEffect, useState } from 'react';
import { sameCustomer, serveCustomer } from '#/features/session/customer';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';

/** Serves the customer whom a message is about, with their quick sale. The one under way was put aside for it. */
export function useCustomerOfMessage(pin?: string) {
  const sale = useSale();
  const [status, setStatus] = useState<'loading' | 'failed' | 'ready'>(pin ? 'loading' : 'ready');

  async function load(customerPin: string): Promise<void> {
    setStatus('loading');
    // Taken before the request, so that the answer can be checked against the customer of that
    // moment.
    const isSame = sameCustomer(sale);
    let batchCode: string | undefined;
    await sale.dispatch({
      type: 'SmartComfortHome/addCustomerBatch',
      params: { customerPin },
      successCallBack(batch) {
        batchCode = batch.batchCode;
      },
    });
    // The customer may have changed during the wait; this batch must not end up in another one's
    // sale.
    if (batchCode && isSame())
      sale.dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { batchCode } });
    setStatus(batchCode ? 'ready' : 'failed');
  }
  // The customer is served first, since load takes its note of the current customer as it starts.
  const begin = useSteady(() => {
    if (!pin) return;
    serveCustomer({ pin }, sale);
    void load(pin);
  });
  useLayoutEffect(begin, [begin]);

  return { status, reload: () => void (pin && load(pin)) };
}
