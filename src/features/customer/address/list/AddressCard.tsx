/*
 * Draws one address as a radio button with region, detail, name and phone. Availability is worked
 * out here at each render, and it overrules the choice: an address that goods cannot go to is
 * disabled, faint and never ticked, and shows its reason if there is one. Pressing is left to the
 * parent through `onPress`; the card keeps no state.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { replaceAddress, replaceName } from '#/shell/utils';
import type { CustomerAddress } from '../addressRecords';
import { regionNames } from '../addressText';
import { checkAddressAvailableByTenant } from '../availability';

interface Props {
  address: CustomerAddress;
  /** The order goes there. */
  isChosen: boolean;
  onPress: () => void;
}

/** One of a customer's addresses, to choose. */
export function AddressCard({ address, isChosen, onPress }: Props) {
  const s = useStyles();
  const { actionText } = useColors();
  const { available, reason } = checkAddressAvailableByTenant(address);
  // With `isChosen` true and `available` false this is false, so an address chosen earlier loses
  // its tick once it is no longer available.
  const isTicked = isChosen && available;
  // False for an available address; React Native skips false entries in a style array.
  const faint = !available && s.faint;
  // These defaults replace undefined but not null, which is why `mobile` has another fallback
  // where it is printed.
  const { addressDetail = '', name = '', mobile = '' } = address;
  return (
    <KivTouchableOpacity
      role="radio"
      aria-checked={isTicked}
      disabled={!available}
      isNeedTimeOut={false}
      style={s.card}
      onPress={onPress}
    >
      <CheckMark isTicked={isTicked} isOff={!available} style={!available && s.off} />
      <View style={s.texts}>
        <Text style={[s.fontSubtitle12, faint]}>{regionNames(address).join(' ')}</Text>
        <Text style={[s.fontTitle16, s.fontBold, faint]}>{replaceAddress(addressDetail)}</Text>
        <Text style={[s.fontTitle14, faint]}>{`${replaceName(name)} ${mobile ?? ''}`}</Text>
        {reason && (
          <View style={s.reason}>
            <Picture source={errorIcon} size={14} color={actionText} />
            <Text style={s.reasonWords}>{reason}</Text>
          </View>
        )}
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * `off` and `faint` apply to unavailable cards: the first recolours the border of the mark, the
 * second the texts.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flex: 1,
    minHeight: 108,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  off: { borderColor: c.line },
  texts: { flex: 1, gap: 4 },
  faint: { color: c.outline },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  reasonWords: { flex: 1, fontSize: 12, lineHeight: 18, color: c.actionText },
}));
