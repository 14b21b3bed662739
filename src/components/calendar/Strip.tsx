/*
 * Shows a row of pressable items and scrolls just far enough to bring the chosen one into view.
 * The choice belongs to the caller; the row keeps only its measured width and its scroll position.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView } from 'react-native';
import { makeStyles, px2dp } from '../styles';

const ITEM_WIDTH = 72;

interface Props {
  items: ReadonlyArray<{ key: number; label: ReactNode }>;
  /** Key of the chosen item. */
  chosen: number;
  onChoose: (key: number) => void;
}

/** Items in a row that scrolls by itself as far as the chosen one needs. */
export function Strip({ items, chosen, onChoose }: Props) {
  const s = useStyles();
  const view = useRef<ScrollView>(null);
  // A ref, so that scrolling doesn't render the row again.
  const offset = useRef(0);
  const [width, setWidth] = useState(0);
  const itemWidth = px2dp(ITEM_WIDTH);
  const place = items.findIndex(({ key }) => key === chosen);
  // The first placing jumps without animation; later ones glide.
  const hasMoved = useRef(false);
  useEffect(() => {
    // The width is 0 until the first layout, and a chosen key may have no item.
    if (!width || place < 0) return;
    const start = place * itemWidth;
    const end = start + itemWidth;
    // With items 72 wide, a view of 300 and offset 0, place 6 ends at 504, so x is 204. Going on
    // to place 1, which starts at 72, gives 72. An item in full view leaves the offset alone.
    const x = end - width > offset.current ? end - width : Math.min(start, offset.current);
    if (x !== offset.current) view.current?.scrollTo({ x, animated: hasMoved.current });
    hasMoved.current = true;
  }, [place, width, itemWidth]);
  return (
    <ScrollView
      ref={view}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={s.strip}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.x;
      }}
    >
      {items.map(({ key, label }) => (
        <Pressable key={key} role="button" aria-pressed={key === chosen} style={s.item} onPress={() => onChoose(key)}>
          {label}
        </Pressable>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({
  strip: { height: 44, flexGrow: 0 },
  item: { width: ITEM_WIDTH, height: 44, paddingHorizontal: 16, alignItems: 'stretch', justifyContent: 'center' },
}));
