import { useEffect, useEffectEvent, useState } from 'react';
import { KivLoading } from '#/components/common/KivLoading';
import type { CustomerAddress } from '#/features/customer/address/records';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import { dispatch, getStore } from '#/shell/store';
import { useIsClosed, useRouteClosed } from '#/shell/useRouteClosed';

interface Props {
  /** The order's customer, whoever is served at the moment; nobody when there is nothing to choose. */
  pin?: string;
  /** The page that asks: it comes back over the form for a new address. */
  routeName: RouteName;
  onAddress: (address: CustomerAddress) => void;
}

/** Where an order goes: the customer's usual address, until another one is chosen. */
export function useReceiver({ pin, routeName, onAddress }: Props) {
  const [address, setAddress] = useState<CustomerAddress | null>(null);
  const [hasAddress, setHasAddress] = useState(false);
  const isClosed = useIsClosed();

  function take(address: CustomerAddress): void {
    setAddress(address);
    onAddress(address);
  }
  const load = useEffectEvent(async () => {
    if (!pin) return;
    await KivLoading.during(() => dispatch({ type: 'address/getAddress', params: { pin } }));
    const { question, address: all } = getStore().getState().address;
    if (isClosed.current || question?.pin !== pin || question.status !== 'loaded') return;
    const usual = all.find(({ addressDefault }) => addressDefault) ?? null;
    setHasAddress(all.length > 0);
    dispatch({ type: 'address/setUseAddress', address: usual });
    if (usual) take(usual);
  });
  useEffect(() => void load(), []);
  useRouteClosed(() => {
    // The next sale goes to another door.
    dispatch({ type: 'address/setUseAddress', address: {} });
  });

  function changeCallBack(address: CustomerAddress, isNew?: boolean): void {
    if (isClosed.current) return;
    if (isNew) Actions.popTo(routeName);
    take(address);
  }
  return {
    address,
    getAddressInfo(): void {
      const props = { changeCallBack, customerPin: pin };
      if (hasAddress) Actions.push({ routeName: 'AddressList', props });
      else Actions.push({ routeName: 'AddCustomerAddress', props: { ...props, title: t('createNew') } });
    },
  };
}

/** Region and detail in one, as deliveries name them. */
export const fullAddressOf = (address: CustomerAddress): string =>
  [address.provinceName, address.cityName, address.countyName, address.townName, address.addressDetail].join('');
