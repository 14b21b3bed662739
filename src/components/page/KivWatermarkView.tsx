/*
 * Lays a faint, slanted text in a grid over whatever it wraps. `KivWatermarkView` draws the
 * children first and `Marks` after them, so the text lies on top; an empty `watermark` leaves the
 * grid out.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';

interface MarkProps {
  watermark: string;
  columnCount?: number;
  rowCount?: number;
  /** In degrees. */
  rotateZ?: number;
  watermarkTextStyle?: StyleProp<TextStyle>;
}

interface Props extends MarkProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws its children and a text tiled over them, which takes no touches. */
export function KivWatermarkView({ style, children, ...mark }: Props) {
  return (
    <View style={style}>
      {children}
      {mark.watermark !== '' && <Marks {...mark} />}
    </View>
  );
}

/**
 * `memo` spares the grid when just the children change. It compares shallowly, so a
 * `watermarkTextStyle` built anew in each render defeats it.
 */
const Marks = memo(function Marks(props: MarkProps) {
  const { watermark, columnCount = 3, rowCount = 5, rotateZ = -30, watermarkTextStyle } = props;
  const cells = Array.from({ length: columnCount * rowCount }, (_, i) => i);
  // Shares of the box, so that the wrapping row breaks after `columnCount` cells. The defaults
  // give 3 × 5 = 15 cells, each a third of the width and 20% of the height.
  const size = { width: `${100 / columnCount}%`, height: `${100 / rowCount}%` } as const;
  return (
    <View aria-hidden style={styles.marks}>
      {cells.map((cell) => (
        <View key={cell} style={[styles.cell, size]}>
          <Text
            numberOfLines={1}
            style={[styles.text, watermarkTextStyle, { transform: [{ rotate: `${rotateZ}deg` }] }]}
          >
            {watermark}
          </Text>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  marks: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    flexWrap: 'wrap',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  cell: { alignItems: 'center', justifyContent: 'center' },
  // Readable in a photo of the screen, no hindrance to reading what lies below.
  text: { color: 'rgba(128,128,128,0.08)' },
});
