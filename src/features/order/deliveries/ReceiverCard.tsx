/*
 * Draws a pressable card with the receiver's address, name and phone, or a prompt to select an
 * address when there is none. It keeps no state of its own: the owner passes the address and
 * decides in onPress what a press leads to.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { addressText } from '#/features/customer/address/addressText';
import { t } from '#/i18n/i18n';
import { addIcon, placeIcon } from './icons';

interface Props {
  /**
   * Null switches both icon and text to the prompt; the card stays pressable either way.
   */
  address: CustomerAddress | null;
  onPress: () => void;
}

/** Who gets the goods, or the way to say so. */
export function ReceiverCard({ address, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity timeOut={500} style={s.card} onPress={onPress}>
      <Picture source={address ? placeIcon : addIcon} size={20} />
      {address ? (
        <View style={s.words}>
          <Text numberOfLines={3} style={[s.fontTitle16, s.fontMedium]}>
            {addressText(address)}
          </Text>
          <Text style={s.fontSubtitle14}>{`${address.name ?? ''} ${address.mobile ?? ''}`}</Text>
        </View>
      ) : (
        <Text style={[s.fontTitle16, s.flex1]}>{t('selectDeliveryAddress')}</Text>
      )}
      <Picture source={more_black} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

/**
 * The words take the room left between the two icons, so a long address wraps, up to three lines,
 * instead of pushing the arrow out.
 */
const useStyles = makeStyles((c) => ({
  card: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  words: { flex: 1, gap: 4 },
}));
