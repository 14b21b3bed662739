import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { addressText } from '#/features/customer/address/addressText';
import type { CustomerAddress } from '#/features/customer/address/records';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { CheckoutState } from '../model/checkoutModel';

/** Where the goods go. Carts know less of an address than its settlement. */
export function addressOf({ checkAddress, orderCheck }: CheckoutState): CustomerAddress | null {
  const settled = orderCheck?.addressVO;
  return settled && settled.addressId === checkAddress?.addressId ? { ...checkAddress, ...settled } : checkAddress;
}

const lineOf = (address: CustomerAddress) => address.fullAddress || addressText(address);

/** Who gets the goods, and where. Without `onPress` it can't be changed. */
export function AddressFloor({ onPress }: { onPress?: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const checkout = useSelect((state) => state.orderCheck);
  const address = addressOf(checkout);
  const who = address ? [address.name, address.mobile].filter(Boolean).join('  ') : t('chooseDeliveryAddress');
  const content = (
    <>
      <Picture source={MapPin} size={20} />
      <View style={s.texts}>
        {who !== '' && <Text style={[s.fontTitle16, s.fontMedium]}>{who}</Text>}
        {address && (
          <Text numberOfLines={2} style={s.fontSubtitle14}>
            {lineOf(address)}
          </Text>
        )}
      </View>
      {onPress && <Picture source={ChevronRight} size={16} color={colors.text3} />}
    </>
  );
  if (!onPress) return <View style={s.band}>{content}</View>;
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={`${t('deliveryDes')} ${address ? lineOf(address) : who}`}
      timeOut={500}
      style={s.band}
      onPress={onPress}
    >
      {content}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  band: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 12,
    marginBottom: 12,
    backgroundColor: c.card,
  },
  texts: { flex: 1, gap: 4 },
}));
