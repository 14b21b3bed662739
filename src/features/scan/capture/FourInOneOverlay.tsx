/*
 * Darkens an area except for four clear frames, with titles beside them. The area is measured
 * first; then a column of rows is built in which dark strips fill the room around the frames.
 * Measures of the layout go through one function made from the area, so that they change together.
 * Touches pass through to what lies below.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import {
  type FrameKey,
  frameKinds,
  GAP,
  LARGE_FRAME_HEIGHT,
  LARGE_FRAME_WIDTH,
  MASK_COLOR,
  ROW_GAP,
  SIDE_PADDING,
  type Size,
  SMALL_FRAME_HEIGHT,
  SMALL_FRAME_WIDTH,
  TITLE_ROW_HEIGHT,
  TOP_MASK_HEIGHT,
  unitsOf,
} from './frames';

/**
 * From left to right. Titles and frames both run through this list, which keeps each title above
 * its frame.
 */
const topKeys = ['topLeft', 'topMid', 'topRight'] as const;

/** Shows where the four things belong in a photo; what lies outside is darker. */
export function FourInOneOverlay() {
  // Unknown until the first layout. Nothing is drawn until both sides are above 0, so unitsOf
  // doesn't get an empty area.
  const [area, setArea] = useState<Size>();
  return (
    <View
      pointerEvents="none"
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })}
    >
      {area && area.width > 0 && area.height > 0 && <Masks area={area} />}
    </View>
  );
}

function Masks({ area }: { area: Size }) {
  const unit = unitsOf(area);
  const small = { width: unit(SMALL_FRAME_WIDTH), height: unit(SMALL_FRAME_HEIGHT) };
  // The upper titles get the width of their frames; the bottom one gets none and is centred across
  // its strip.
  const title = (key: FrameKey, width?: number) => (
    <Text key={key} numberOfLines={1} adjustsFontSizeToFit style={[styles.title, { width, fontSize: unit(14) }]}>
      {t(frameKinds[key].title)}
    </Text>
  );
  // The strips lie side by side and don't overlap, so no place is darkened twice. In the upper row
  // the strip before the first frame is SIDE_PADDING wide, those before the next two are GAP wide,
  // and the last takes what is left. Two equal strips centre the large frame. The lowest strip
  // fills the remaining height, and what doesn't fit is cut off.
  return (
    <View style={styles.layer}>
      <View style={[styles.mask, { height: unit(TOP_MASK_HEIGHT) }]} />
      <View
        style={[styles.mask, styles.titles, { height: unit(TITLE_ROW_HEIGHT), paddingHorizontal: unit(SIDE_PADDING) }]}
      >
        {topKeys.map((key) => title(key, small.width))}
      </View>
      <View style={[styles.row, { height: small.height }]}>
        {topKeys.map((key, nth) => (
          <View key={key} style={styles.row}>
            <View style={[styles.mask, { width: unit(nth ? GAP : SIDE_PADDING) }]} />
            <ClearFrame size={small} />
          </View>
        ))}
        <View style={[styles.mask, styles.rest]} />
      </View>
      <View style={[styles.mask, { height: unit(ROW_GAP) }]} />
      <View style={styles.row}>
        <View style={[styles.mask, styles.rest]} />
        <ClearFrame size={{ width: unit(LARGE_FRAME_WIDTH), height: unit(LARGE_FRAME_HEIGHT) }} />
        <View style={[styles.mask, styles.rest]} />
      </View>
      <View style={[styles.mask, { paddingVertical: unit(8) }]}>{title('bottom')}</View>
      <View style={[styles.mask, styles.rest]} />
    </View>
  );
}

/**
 * Has no background, so what lies below stays visible. Its height also sets that of the strips
 * beside the large frame, which the row stretches.
 */
function ClearFrame({ size }: { size: Size }) {
  return (
    <View style={size}>
      <View style={[styles.corner, styles.top, styles.left]} />
      <View style={[styles.corner, styles.top, styles.right]} />
      <View style={[styles.corner, styles.bottom, styles.left]} />
      <View style={[styles.corner, styles.bottom, styles.right]} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, overflow: 'hidden' },
  mask: { backgroundColor: MASK_COLOR },
  rest: { flex: 1 },
  row: { flexDirection: 'row' },
  titles: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { textAlign: 'center', color: '#FFFFFF' },
  corner: { position: 'absolute', width: 20, height: 20, borderColor: '#FFFFFF' },
  top: { top: 0, borderTopWidth: 3 },
  bottom: { bottom: 0, borderBottomWidth: 3 },
  left: { left: 0, borderLeftWidth: 3 },
  right: { right: 0, borderRightWidth: 3 },
});
