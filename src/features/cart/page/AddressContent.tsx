/*
 * Draws a band with the delivery address on one side and a button for refreshing prices on the
 * other. The address is composed in a store selector from the checked address, the cart's infos
 * and the shop's infos, for the cart that useCartName gives. The band keeps no state of its own:
 * presses go straight to the callbacks handed in, and the presence of onAddressPress decides
 * whether the address can be pressed.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { addressLine } from './cartRegion';
import { useCartName } from './useCart';

interface Props {
  /** Without it the address is only shown. */
  onAddressPress?: () => void;
  refreshBargain?: () => void;
}

/** Where the goods go, and a way to hear whether prices have changed. */
export function AddressContent({ onAddressPress, refreshBargain }: Props) {
  const s = useStyles();
  const colors = useColors();
  const cart = useCartName();
  // The name of the cart is used as a computed key, so the slice that is read follows the cart in
  // use and the band needs no branch for it.
  const line = useSelect(({ [cart]: { checkAddress, cartInfos }, Common }) =>
    addressLine(checkAddress, cartInfos, Common.shopInfo),
  );
  // Both branches below use this one element, so the address looks the same whether or not it can
  // be pressed; the chevron appears just where a press leads somewhere.
  const address = (
    <>
      <Picture source={MapPin} size={20} />
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {line}
      </Text>
      {onAddressPress && <Picture source={ChevronRight} size={16} color={colors.text3} />}
    </>
  );
  return (
    <View style={s.band}>
      {onAddressPress ? (
        <KivTouchableOpacity
          timeOut={500}
          aria-label={`${t('deliveryDes')} ${line}`}
          style={s.address}
          onPress={onAddressPress}
        >
          {address}
        </KivTouchableOpacity>
      ) : (
        <View style={s.address}>{address}</View>
      )}
      <View style={s.divider} />
      <KivTouchableOpacity timeOut={500} style={s.refreshBargainBtn} onPress={() => refreshBargain?.()}>
        <Picture source={RefreshCw} size={16} />
        <Text style={s.fontTitle14}>{t('refreshBargain')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The address takes the width that the button leaves, so a long one is cut to its single line and
 * doesn't push the button out.
 */
const useStyles = makeStyles((c) => ({
  band: { height: 44, flexDirection: 'row', alignItems: 'center', backgroundColor: c.card },
  address: { flex: 1, height: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  divider: { width: 1, height: 16, backgroundColor: c.line },
  refreshBargainBtn: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
}));
