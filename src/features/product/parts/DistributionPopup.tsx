/*
 * Offers the customer's addresses as a radio group in a sheet, with a button at the foot for
 * delivery elsewhere. The choice is not kept here: the parent passes the selected id in and gets
 * the pressed address back through a callback. Addresses that can't be delivered to stay in the
 * list, disabled and with a warning, so the customer sees why they can't be picked.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import MapPin from 'lucide-react-native/icons/map-pin';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { addressText } from '#/features/customer/address/addressText';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';

interface Props {
  /** Those of the customer. */
  addresses: readonly CustomerAddress[];
  /**
   * Compared strictly with the ids in the list; an id that matches none leaves all cards unmarked.
   */
  addressId?: string;
  /**
   * Gets the whole record, not just its id. Choosing does not close the sheet from here; that is
   * up to the parent.
   */
  onSelect: (address: CustomerAddress) => void;
  /** The goods go somewhere else. */
  onOtherArea: () => void;
  onClose: () => void;
}

/** Choice of one of the customer's addresses; the content of a `SheetPanel`. */
export function DistributionPopup({ addresses, addressId, onSelect, onOtherArea, onClose }: Props) {
  const s = useStyles();
  // Taken from the store, so the sheet follows the height kept there. It gets 70 percent of it:
  // 1000 gives 700.
  const height = useSelect((state) => state.commonModelStyles.height);
  const other = <FootButton isSecond title={t('otherDeliveryArea')} onPress={onOtherArea} />;
  return (
    <Sheet title={t('deliveryDes')} height={height * 0.7} foot={other} onClose={onClose}>
      <ScrollView role="radiogroup" aria-label={t('deliveryDes')} style={s.list}>
        {addresses.map((address) => (
          <AddressCard
            key={address.addressId}
            address={address}
            isSelected={address.addressId === addressId}
            onPress={() => onSelect(address)}
          />
        ))}
      </ScrollView>
    </Sheet>
  );
}

interface CardProps {
  address: CustomerAddress;
  /**
   * Drives the checked state for screen readers as well as the border, the tint and the tick.
   */
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Being selected and being available are independent: a selected address that can't be delivered
 * to shows the tick and the warning together. Name and mobile are filtered before joining, so a
 * missing one leaves no stray space.
 */
function AddressCard({ address, isSelected, onPress }: CardProps) {
  const s = useStyles();
  const colors = useColors();
  // Only a literal true counts. An address whose flag is false or absent is disabled, so
  // uncertainty blocks the choice.
  const isAvailable = address.effectiveFlag === true;
  return (
    <VexaTouchable
      role="radio"
      aria-checked={isSelected}
      disabled={!isAvailable}
      style={[s.card, isSelected && s.selected]}
      onPress={onPress}
    >
      <Picture source={MapPin} size={16} color={isAvailable ? colors.text2 : colors.off} />
      <View style={s.texts}>
        <Text style={[s.fontTitle14, !isAvailable && s.unavailable]}>{addressText(address)}</Text>
        <Text style={s.fontSubtitle12}>{[address.name, address.mobile].filter(Boolean).join(' ')}</Text>
        {!isAvailable && (
          <View style={s.tip}>
            <Picture source={CircleAlert} size={12} color={colors.attentionText} />
            <Text style={s.tipWord}>{t('addressNotAvailableForDelivery')}</Text>
          </View>
        )}
      </View>
      {isSelected && <Picture source={checkedIcon} size={16} color={colors.actionText} />}
    </VexaTouchable>
  );
}

/**
 * The list doesn't grow but may shrink: a few addresses take just the height they need, and many
 * scroll within the sheet. `selected` is applied after `card` and changes colours but not the
 * border width, so choosing a card doesn't shift the layout.
 */
const useStyles = makeStyles((c) => ({
  list: { flexGrow: 0, flexShrink: 1, paddingHorizontal: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: c.line,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  selected: { borderColor: c.action, backgroundColor: c.tint },
  texts: { flex: 1, marginHorizontal: 8 },
  unavailable: { color: c.text2 },
  tip: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  tipWord: { marginLeft: 4, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
