/*
 * Draws a customer's name and phone on one line and the address beneath it. It keeps no state: the
 * caller owns isRevealed, and phone is drawn just as it is given, so masking happens before it
 * gets here. A press on the eye only calls onToggle, and the change comes back through the props.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import MapPin from 'lucide-react-native/icons/map-pin';
import UserRound from 'lucide-react-native/icons/user-round';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface Props {
  name?: string;
  phone?: string;
  /**
   * Null, undefined and an empty text all leave out the whole address line, its icon included.
   */
  address?: string | null;
  /**
   * Picks only the eye's icon and label. When true, the icon is the open eye, for what holds now,
   * while the label is rapidHidePhone, for what a press will do.
   */
  isRevealed: boolean;
  /** Without it the number is as it is. */
  onToggle?: () => void;
}

/** Who gets the goods, and where. */
export function CustomerLines({ name, phone, address, isRevealed, onToggle }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <View>
      <View style={s.line}>
        <Picture source={UserRound} size={16} color={text2} />
        <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium, s.shrink]}>
          {name}
        </Text>
        <Text numberOfLines={1} style={s.phone}>
          {phone}
        </Text>
        {onToggle && (
          <KivTouchableOpacity
            aria-label={t(isRevealed ? 'rapidHidePhone' : 'rapidShowPhone')}
            hitSlop={12}
            timeOut={500}
            style={s.eye}
            onPress={onToggle}
          >
            <Picture source={isRevealed ? Eye : EyeOff} size={16} color={text2} />
          </KivTouchableOpacity>
        )}
      </View>
      {address ? (
        <View style={[s.line, s.top]}>
          <Picture source={MapPin} size={16} color={text2} style={s.pin} />
          <Text numberOfLines={2} style={[s.fontSubtitle14, s.flex1]}>
            {address}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Of the two texts on the first line only the name may shrink, so a long name is cut before the
 * phone loses a digit. The eye is 24 wide and hitSlop adds 12 on each side, so 48 react to a
 * touch.
 */
const useStyles = makeStyles((c) => ({
  line: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 8 },
  top: { alignItems: 'flex-start' },
  pin: { marginTop: 2 },
  shrink: { flexShrink: 1 },
  phone: { fontSize: 14, lineHeight: 20, fontVariant: ['tabular-nums'], color: c.text },
  eye: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
}));
