/*
 * Draws a single tab in one of two ways: a skin's picture, or an icon with its label below,
 * coloured by theme and selection. A centre tab adds a round button that rises out of the bar, and
 * a positive badge adds the unread count on top. The tab keeps no state; selection, count and
 * press handling come from the parent.
 */
import type { LucideIcon } from 'lucide-react-native';
import Plus from 'lucide-react-native/icons/plus';
import { Image, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { MaxUnReadMessageCount } from '#/features/message/messageEnums';
import { useColorTheme } from '#/kit/theme';

/**
 * Looked up first by the current colour theme, then by whether the tab is selected.
 */
const labelColors = {
  light: { plain: '#1A1A1A', selected: '#FF1B1B' },
  dark: { plain: '#ECECEC', selected: '#FF6B57' },
};

interface Props {
  /**
   * Also read out by screen readers, followed by the badge if there is one, so it is needed even
   * where a picture replaces the text.
   */
  label: string;
  /**
   * Not drawn when a picture is given.
   */
  icon?: LucideIcon;
  /** Address of a skin's picture, which holds the label as well. */
  picture?: string;
  isSelected: boolean;
  /** Drawn as a raised round button. */
  isCenter?: boolean;
  /** Number of unread messages. */
  badge?: number;
  onPress: () => void;
}

/** One tab of the bar at the foot. */
export function TabItem({ label, icon: Icon, picture, isSelected, isCenter, badge = 0, onPress }: Props) {
  const s = useStyles();
  const c = useColors();
  const color = labelColors[useColorTheme()][isSelected ? 'selected' : 'plain'];
  // The centre button stands 32 above the tab, so its touch area reaches 36 upwards; the usual 10
  // would leave the upper part of the button deaf.
  return (
    <KivTouchableOpacity
      role="tab"
      aria-label={badge > 0 ? `${label} ${badge}` : label}
      aria-selected={isSelected}
      activeOpacity={0.4}
      hitSlop={isCenter ? { top: 36, bottom: 10, left: 12, right: 12 } : { top: 10, bottom: 10, left: 6, right: 6 }}
      style={[s.tab, !picture && s.drawn]}
      onPress={onPress}
    >
      {isCenter && (
        <View style={s.ring}>
          <View style={s.button}>
            <Picture source={Plus} size={24} color={c.onAction} />
          </View>
        </View>
      )}
      {picture ? (
        <Image source={{ uri: picture }} style={s.picture} />
      ) : (
        <>
          {Icon && <Icon size={px2dp(19)} color={color} strokeWidth={2} />}
          <Text numberOfLines={1} style={[s.label, { color }]}>
            {label}
          </Text>
        </>
      )}
      {badge > 0 && <UnreadCount count={badge} />}
    </KivTouchableOpacity>
  );
}

/**
 * The maximum itself is still shown as a number; from one above it, the text stays at the maximum
 * with a plus.
 */
function UnreadCount({ count }: { count: number }) {
  const s = useStyles();
  return (
    <View style={s.badge}>
      <Text style={s.count}>{count > MaxUnReadMessageCount ? `${MaxUnReadMessageCount}+` : count}</Text>
    </View>
  );
}

/**
 * The ring is positioned absolutely, so it doesn't make the bar higher. At 58 around a button of
 * 50 it leaves a rim of 4 in the card's colour. A picture is as high as the tab's minimum of 50,
 * which is why only drawn tabs get padding at the bottom.
 */
const useStyles = makeStyles((c) => ({
  tab: { flex: 1, maxWidth: 140, minHeight: 50, alignItems: 'center', justifyContent: 'flex-end' },
  drawn: { paddingBottom: 6 },
  ring: {
    position: 'absolute',
    top: -32,
    width: 58,
    height: 58,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.card,
  },
  button: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.action,
  },
  picture: { width: 60, height: 50 },
  label: { marginTop: 2, fontSize: 10, lineHeight: 14 },
  badge: {
    position: 'absolute',
    top: 2,
    left: '50%',
    minWidth: 18,
    marginLeft: 4,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    backgroundColor: c.action,
  },
  count: { color: c.onAction, fontSize: 12, lineHeight: 18 },
}));
