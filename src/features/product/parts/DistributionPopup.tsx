import CircleAlert from 'lucide-react-native/icons/circle-alert';
import MapPin from 'lucide-react-native/icons/map-pin';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { checkedIcon, closeIcon } from '#/components/images/icons';
import { addressText } from '#/features/customer/address/addressText';
import type { CustomerAddress } from '#/features/customer/address/records';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';

interface Props {
  /** Those of the customer. */
  addresses: readonly CustomerAddress[];
  addressId?: string;
  onSelect: (address: CustomerAddress) => void;
  /** The goods go somewhere else. */
  onOtherArea: () => void;
  onClose: () => void;
}

/** Choice of one of the customer's addresses; the content of a `KivActionPanel`. */
export function DistributionPopup({ addresses, addressId, onSelect, onOtherArea, onClose }: Props) {
  const s = useStyles();
  const { height, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  return (
    <View style={[s.panel, { maxHeight: height * 0.7, paddingBottom: bottomBarHeight }]}>
      <View style={s.header}>
        <Text role="heading" style={[s.fontTitle18, s.fontMedium]}>
          {t('deliveryDes')}
        </Text>
        <VexaTouchable aria-label={t('close')} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </VexaTouchable>
      </View>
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
      <KivButton kind="second" title={t('otherDeliveryArea')} contentContainerStyle={s.other} onPress={onOtherArea} />
    </View>
  );
}

interface CardProps {
  address: CustomerAddress;
  isSelected: boolean;
  onPress: () => void;
}

function AddressCard({ address, isSelected, onPress }: CardProps) {
  const s = useStyles();
  const colors = useColors();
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

const useStyles = makeStyles((c) => ({
  panel: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    backgroundColor: c.card,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  header: { height: 55, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 4, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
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
  other: { height: 44, margin: 12, marginTop: 0 },
}));
