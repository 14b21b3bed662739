import ChevronRight from 'lucide-react-native/icons/chevron-right';
import MapPin from 'lucide-react-native/icons/map-pin';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { tipIcon } from '#/components/images/orderCheckout';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

/** Where a piece goes, and whose phone gets the code for its pick-up. Without `onPress` it can't be changed. */
export function PieceAddress({ onPress }: { onPress?: () => void }) {
  const s = useStyles();
  const colors = useColors();
  const { settleAddress: address, userAddressList, addAddressPermission } = useSelect((state) => state.OrderSettlement);
  const isPublicPin = useSelect((state) => state.Common.isPublicPin);
  if (!address && !userAddressList.length && !addAddressPermission && !isPublicPin) return null;
  const region = address && [address.provinceName, address.cityName, address.countyName, address.townName].join('');
  const title =
    address?.addressDetail ?? t(userAddressList.length ? 'selectCustomerShippingAddress' : 'noShippingAddress');
  const who = address && [address.name, address.mobile].filter(Boolean).join('  ');
  const tip = address ? t('phoneNumberForPickupCode') : !userAddressList.length && t('maintainRecipientInformation');
  const content = (
    <>
      <Picture source={MapPin} size={20} />
      <View style={s.texts}>
        {region && <Text style={s.fontSubtitle14}>{region}</Text>}
        <Text style={[s.fontTitle16, s.fontMedium]}>{title}</Text>
        {who && <Text style={s.fontTitle14}>{who}</Text>}
        {tip && (
          <View style={s.tip}>
            <Picture source={tipIcon} size={14} />
            <Text style={s.tipText}>{tip}</Text>
          </View>
        )}
      </View>
      {onPress && <Picture source={ChevronRight} size={16} color={colors.text3} />}
    </>
  );
  if (!onPress) return <View style={s.band}>{content}</View>;
  return (
    <KivTouchableOpacity
      role="button"
      aria-label={[address && t('deliveryDes'), region, title].filter(Boolean).join(' ')}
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
    padding: 12,
    marginBottom: 12,
    backgroundColor: c.card,
  },
  texts: { flex: 1, gap: 4 },
  tip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tipText: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
