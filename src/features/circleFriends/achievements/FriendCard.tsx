/*
 * Draws one friend as a card that can be pressed as a whole, with the name above a row of figures.
 * `friendFigures` decides which figures appear and in what order, and the card only styles them by
 * position.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import type { FriendAchievement } from './achievementService';
import { friendFigures } from './figures';

interface Props {
  isCps: boolean;
  friend: FriendAchievement;
  onPress: () => void;
}

/** A friend, and what came of them. */
export function FriendCard({ isCps, friend, onPress }: Props) {
  const s = useStyles();
  const { text3 } = useColors();
  // An empty name shows as "--" too, because of `||`. The first figure has index 0 and turns red;
  // later ones take the title colour.
  return (
    <KivTouchableOpacity style={s.card} onPress={onPress}>
      <View style={s.flex1}>
        <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
          {friend.qyName || '--'}
        </Text>
        <View style={s.figures}>
          {friendFigures(isCps, friend).map(([label, figure], at) => (
            <View key={label} style={s.figure}>
              <Text numberOfLines={1} style={[at ? s.fontTitle20 : s.fontRed20, s.fontBold]}>
                {figure}
              </Text>
              <Text numberOfLines={1} style={s.fontSubtitle12}>
                {label}
              </Text>
            </View>
          ))}
        </View>
      </View>
      <Picture source={ChevronRight} size={16} color={text3} />
    </KivTouchableOpacity>
  );
}

/**
 * Figures share the width equally, and `minWidth: 0` lets a column become narrower than its text,
 * which is then cut to one line.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  figures: { flexDirection: 'row', gap: 12, marginTop: 8 },
  figure: { flex: 1, minWidth: 0 },
}));
