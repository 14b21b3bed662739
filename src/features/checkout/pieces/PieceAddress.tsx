/*
 * Turns the chosen address and the customer's address book into one pressable band. With an
 * address it shows region, detail, recipient and the pick-up code tip; without one, a prompt that
 * depends on whether the book is empty or merely unchosen.
 */
import { Text, View } from 'react-native';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { AddressBand } from '../page/AddressBand';

/** Where a piece goes, and whose phone gets the code for its pick-up. Without `onPress` it can't be changed. */
export function PieceAddress({ onPress }: { onPress?: () => void }) {
  const s = useStyles();
  const { settleAddress: address, userAddressList, addAddressPermission } = useSelect((state) => state.OrderSettlement);
  const isPublicPin = useSelect((state) => state.Common.isPublicPin);
  // Null means the book couldn't be loaded, and that doesn't count as empty: the prompt then asks
  // to select an address and no tip shows.
  const hasNone = userAddressList?.length === 0;
  // Nothing to show and nothing staff could do: no address, an empty book and no right to add one.
  // The public customer keeps the band.
  if (!address && hasNone && !addAddressPermission && !isPublicPin) return null;
  const region = address && [address.provinceName, address.cityName, address.countyName, address.townName].join('');
  const title = address?.addressDetail ?? t(hasNone ? 'noShippingAddress' : 'selectCustomerShippingAddress');
  const who = address && [address.name, address.mobile].filter(Boolean).join('  ');
  // False when addresses exist but none is chosen; both the label's filter and the tip's condition
  // then drop it.
  const tip = address ? t('phoneNumberForPickupCode') : hasNone && t('maintainRecipientInformation');
  return (
    <AddressBand
      label={[address && t('deliveryDes'), region, title, who, tip].filter(Boolean).join(' ')}
      onPress={onPress}
    >
      {region && <Text style={s.fontSubtitle14}>{region}</Text>}
      <Text style={[s.fontTitle16, s.fontMedium]}>{title}</Text>
      {who && <Text style={s.fontTitle14}>{who}</Text>}
      {tip && (
        <View style={s.tip}>
          <Picture source={tipIcon} size={14} />
          <Text style={s.tipText}>{tip}</Text>
        </View>
      )}
    </AddressBand>
  );
}

const useStyles = makeStyles((c) => ({
  tip: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tipText: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
