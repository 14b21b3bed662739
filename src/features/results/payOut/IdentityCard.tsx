/*
 * Draws one pressable card: a title, an optional status line and a flag picture on top of a ground
 * picture. It keeps no state and leaves what a press does to its caller. The ground fills a layer
 * of its own that comes first, so the words and the flag are painted over it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import type { Status } from './identityStatus';

interface Props {
  title: string;
  ground: PictureSource;
  flag: PictureSource;
  /**
   * Without it the line is left out and the spoken label holds just the title, since join turns
   * undefined into empty text.
   */
  status?: Status;
  onPress: () => void;
}

/**
 * Not one of the theme's colours, because words and icons lie on the ground picture and not on a
 * page colour.
 */
const WHITE = '#FFFFFF';

/** What is on file, and the way to it. */
export function IdentityCard({ title, ground, flag, status, onPress }: Props) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={[title, status?.text].join(' ')}
      activeOpacity={0.85}
      style={s.card}
      onPress={onPress}
    >
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Picture source={ground} style={s.ground} />
      </View>
      <View style={s.words}>
        <Text numberOfLines={1} style={s.title}>
          {title}
        </Text>
        {status && (
          <View style={s.status}>
            {status.icon && <Picture source={status.icon} size={16} color={WHITE} />}
            <Text numberOfLines={1} style={s.statusText}>
              {status.text}
            </Text>
          </View>
        )}
      </View>
      <View>
        <Picture source={flag} size={56} color={WHITE} />
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The card has no height of its own: flex fills the box around it, so whoever places it must give
 * that box a size.
 */
const useStyles = makeStyles(() => ({
  card: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingTop: 12, paddingHorizontal: 36 },
  ground: { width: '100%' },
  words: { flex: 1, gap: 8, marginRight: 16 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '500', color: WHITE },
  status: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  statusText: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: WHITE },
}));
