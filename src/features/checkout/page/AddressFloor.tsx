/*
 * Shows who receives the order and where. `addressOf` lays the settlement's version of the address
 * over the one chosen in the checkout state. `AddressFloor` turns the result into a line for the
 * person and one for the place, and joins both into the label that it hands to `AddressBand`.
 */
import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { addressText } from '#/features/customer/address/addressText';
import { t } from '#/i18n/i18n';
import type { CheckoutState } from '../model/checkoutModel';
import { AddressBand } from './AddressBand';
import { useCheckout } from './useCheckout';

/** Where the goods go. Carts know less of an address than its settlement. */
export function addressOf({ checkAddress, orderCheck }: CheckoutState): CustomerAddress | null {
  // The ids have to match: a settlement made for another address would otherwise overwrite the one
  // chosen since. Where both have a field, the settlement's wins.
  const settled = orderCheck?.addressVO;
  return settled && settled.addressId === checkAddress?.addressId ? { ...checkAddress, ...settled } : checkAddress;
}

const lineOf = (address: CustomerAddress) => address.fullAddress || addressText(address);

/** Who gets the goods, and where. Without `onPress` it can't be changed. */
export function AddressFloor({ onPress }: { onPress?: () => void }) {
  const s = useCommonStyles();
  const checkout = useCheckout((checkout) => checkout);
  const address = addressOf(checkout);
  // With neither name nor number this is '', which drops the title but keeps the address line.
  const who = address ? [address.name, address.mobile].filter(Boolean).join('  ') : t('chooseDeliveryAddress');
  return (
    <AddressBand
      label={[t('deliveryDes'), who, address && lineOf(address)].filter(Boolean).join(' ')}
      onPress={onPress}
    >
      {who !== '' && <Text style={[s.fontTitle16, s.fontMedium]}>{who}</Text>}
      {address && (
        <Text numberOfLines={2} style={s.fontSubtitle14}>
          {lineOf(address)}
        </Text>
      )}
    </AddressBand>
  );
}
