import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { AddressBand } from '#/features/checkout/page/AddressBand';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { addressText } from '#/features/customer/address/addressText';
import { t } from '#/i18n/i18n';

interface Props {
  address: Partial<CustomerAddress> | null;
  /** Without it the address can't be changed. */
  onPress?: () => void;
  /** Stands there without an address. */
  children: ReactNode;
}

/** Who gets everything that a quick sale holds, and where. */
export function DestinationBand({ address, onPress, children }: Props) {
  const s = useCommonStyles();
  const who = [address?.name, address?.mobile].filter(Boolean).join('  ');
  return (
    <AddressBand
      label={[t('deliveryDes'), who, address && addressText(address)].filter(Boolean).join(' ')}
      onPress={onPress}
    >
      {address ? (
        <>
          <Text style={[s.fontTitle16, s.fontMedium]}>{who}</Text>
          <Text numberOfLines={2} style={s.fontSubtitle14}>
            {addressText(address)}
          </Text>
        </>
      ) : (
        children
      )}
    </AddressBand>
  );
}
