/*
 * Loads the addresses of one customer into the store and carries out the choice of one. `load`
 * runs on opening and again on request; `checkAddress` goes through `alone` and ends by storing
 * the address, closing the page and calling back.
 */
import { useEffect, useState } from 'react';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSteady } from '#/shell/useSteady';
import type { AddressQuestion } from '../addressModel';
import type { CustomerAddress, OnAddress } from '../addressRecords';
import { checkAddressAvailableByTenant } from '../availability';
import { checkSale } from '../checkSale';

/** The addresses of the open list, and the choice of one. */
export function useAddressList(customerPin?: string, changeCallBack?: OnAddress) {
  const served = useSelect((state) => state.Common.currentCpin);
  const question = useSelect((state) => state.address.question);
  const [isLoading, setLoading] = useState(true);
  const alone = useAlone();
  // An empty `customerPin` also falls back to the customer being served.
  const pin = customerPin || served || '';

  const load = useSteady(async () => {
    setLoading(true);
    // Emptied first, so that addresses of an earlier customer do not remain if loading fails.
    dispatch({ type: 'address/setAddress', address: [] });
    await dispatch({ type: 'address/getAddress', params: { pin } });
    setLoading(false);
  });
  useEffect(() => void load(), [load]);

  const checkAddress = (address: CustomerAddress) =>
    alone(async () => {
      if (!checkAddressAvailableByTenant(address).available) return;
      // Noted before the wait: if another page lies on top when `checkSale` answers, `pop` would
      // close that one.
      const isStillOnTop = notePage();
      if (!(await checkSale(address)) || !isStillOnTop()) return;
      dispatch({ type: 'address/setUseAddress', address });
      Actions.pop();
      changeCallBack?.(address);
    });

  // The local flag hides the status of an earlier question while loading; no question afterwards
  // counts as failed.
  const status: AddressQuestion['status'] = isLoading ? 'loading' : (question?.status ?? 'failed');
  return { pin, status, load, checkAddress };
}
