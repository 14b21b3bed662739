import { useEffect, useEffectEvent, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { RouteName } from '#/shell/feature';
import { getStore } from '#/shell/store';
import { useIsClosed, useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { MasterOrderDetail } from '../orderRecords';

interface Props {
  /** Its customer counts, whoever is served at the moment; without an order there is nothing to choose. */
  order?: MasterOrderDetail;
  /** The page that asks: it comes back over the form for a new address. */
  routeName: RouteName;
  onAddress: (address: CustomerAddress) => void;
}

/** Where the order's own receiver lives, or else its customer. A walk-in's account holds strangers' addresses. */
function ownAddress(order: MasterOrderDetail, all: readonly CustomerAddress[]): CustomerAddress | null {
  const isWalkIn = !order.customerPhoneEncrypt || order.pin === getStore().getState().Common.publicPin;
  const isPlace = ({ addressDetail, countyId }: CustomerAddress) =>
    Boolean(order.address) && addressDetail === order.address && String(countyId) === String(order.countyId);
  const theirs = all.filter(({ mobile }) => Boolean(mobile) && mobile === order.receiverPhone);
  const isDefault = ({ addressDefault }: CustomerAddress) => Boolean(addressDefault);
  return all.find(isPlace) ?? theirs.find(isDefault) ?? theirs[0] ?? (isWalkIn ? null : all.find(isDefault)) ?? null;
}

/** Where an order goes: to its own receiver, until another one is chosen. */
export function useReceiver({ order, routeName, onAddress }: Props) {
  const pin = order?.pin;
  const [address, setAddress] = useState<CustomerAddress | null>(null);
  /** There is something to choose, or staff may add nothing. An address book that hasn't come isn't empty. */
  const [hasList, setHasList] = useState(Boolean(pin));
  const isClosed = useIsClosed();
  const { dispatch, getState } = useSale();

  function take(address: CustomerAddress): void {
    setAddress(address);
    onAddress(address);
  }
  const load = useEffectEvent(async () => {
    if (!order || !pin) return;
    await KivLoading.during(() => dispatch({ type: 'address/getAddress', params: { pin } }));
    const { question, address: all, addAddressPermission } = getState().address;
    if (isClosed.current || question?.pin !== pin || question.status !== 'loaded') return;
    const own = ownAddress(order, all);
    setHasList(all.length > 0 || !addAddressPermission);
    dispatch({ type: 'address/setUseAddress', address: own });
    if (own) take(own);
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
      if (hasList) Actions.push({ routeName: 'AddressList', props });
      // The first one, once it is taken down, is corrected in the same form.
      else
        Actions.push({
          routeName: 'AddCustomerAddress',
          props: { ...props, title: t('createNew'), editAddress: address ?? undefined },
        });
    },
  };
}

/** Region and detail in one, as deliveries name them. */
export const fullAddressOf = (address: CustomerAddress): string =>
  [address.provinceName, address.cityName, address.countyName, address.townName, address.addressDetail].join('');
