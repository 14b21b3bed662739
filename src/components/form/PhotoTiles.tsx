/*
 * Lays out photos as wrapping tiles, each with a cross to remove it, followed by a tile that adds
 * one while there is room. It holds no list itself: presses report an index or a wish to add, and
 * the tiles change when the caller passes new `photos`.
 */
import ImageUp from 'lucide-react-native/icons/image-up';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

interface Props {
  /** What the photos are of. */
  label: string;
  /**
   * `uri` is preferred, and an empty one also falls through to `ossUrl`.
   */
  photos: ReadonlyArray<{ uri?: string; ossUrl?: string }>;
  /**
   * Limits only the adding tile. A list that is already longer is still drawn in full.
   */
  max: number;
  /** Design size of a tile. */
  size?: number;
  /** Lies over each photo. */
  cover?: ReactNode;
  onAdd: () => void;
  /**
   * The index is the position in the `photos` of the current render, counted from 0, while the
   * spoken labels count from 1.
   */
  onRemove: (index: number) => void;
  /** Shows a photo that was pressed. */
  onView?: (index: number) => void;
}

/** The photos of a form, with room for more. */
export function PhotoTiles({ label, photos, max, size = 80, cover, onAdd, onRemove, onView }: Props) {
  const s = useStyles();
  const colors = useColors();
  // The size picks a shared style by name, 80 giving `img80`. A size without such a style leaves
  // the tile without dimensions.
  const tile = s[`img${size}`];
  return (
    <View style={s.tiles}>
      {photos.map(({ uri, ossUrl }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a second press on a cross must not take the next photo
        <View key={index} style={tile}>
          <KivTouchableOpacity
            disabled={!onView}
            aria-label={`${label} ${index + 1}`}
            timeOut={500}
            onPress={() => onView?.(index)}
          >
            <VexaImage source={{ uri: uri || ossUrl }} resizeMode="cover" style={[s.photo, tile]} />
          </KivTouchableOpacity>
          {cover}
          <KivTouchableOpacity
            aria-label={`${t('delete')} ${label} ${index + 1}`}
            hitSlop={12}
            timeOut={500}
            style={s.remove}
            onPress={() => onRemove(index)}
          >
            <Text style={s.cross}>✕</Text>
          </KivTouchableOpacity>
        </View>
      ))}
      {photos.length < max && (
        <KivTouchableOpacity aria-label={label} timeOut={500} style={[s.photo, tile, s.add]} onPress={onAdd}>
          <Picture source={ImageUp} size={24} color={colors.text2} />
          <Text style={s.fontSubtitle12}>{`(${photos.length}/${max})`}</Text>
        </KivTouchableOpacity>
      )}
    </View>
  );
}

/**
 * The cross is 20 wide and its `hitSlop` adds 12 on each side, 44 in all. It hangs 6 over the
 * tile's edge, which leaves 2 of the gap of 8 before the next tile.
 */
const useStyles = makeStyles((c) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { borderRadius: 4 },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: c.ink,
  },
  cross: { fontSize: 10, lineHeight: 14, color: '#FFFFFF' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: c.outline,
  },
}));
