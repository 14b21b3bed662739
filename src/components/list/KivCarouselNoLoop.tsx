import { Children, type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useScrollRest } from './useScrollRest';

interface Props {
  children: ReactNode;
  carouselStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** The item on show, counted from 0. */
  selectedIndex?: number;
  /** From the start of one item to that of the next. */
  snapToInterval: number;
  beginChange?: () => void;
  /** Tells the item on which the strip has come to rest. */
  afterChange?: (index: number) => void;
}

/** Items in a row, moved by the finger one at a time. It ends at the last. */
export function KivCarouselNoLoop(props: Props) {
  const { children, carouselStyle, selectedIndex = 0, snapToInterval, beginChange, afterChange } = props;
  const strip = useRef<ScrollView>(null);
  const move = useScrollRest();
  const settled = useRef<number>(undefined);
  const last = Children.count(children) - 1;

  const show = useEffectEvent((index: number) => {
    if (settled.current === index) return;
    strip.current?.scrollTo({ x: index * snapToInterval, animated: settled.current !== undefined });
    settled.current = index;
  });
  useEffect(() => show(selectedIndex), [selectedIndex]);

  function rest(x: number): void {
    const index = Math.min(last, Math.max(0, Math.round(x / snapToInterval)));
    // Not every platform stops at an item by itself.
    if (Math.abs(x - index * snapToInterval) > 1)
      strip.current?.scrollTo({ x: index * snapToInterval, animated: true });
    if (settled.current === index) return;
    settled.current = index;
    afterChange?.(index);
  }
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={snapToInterval}
      snapToAlignment="start"
      decelerationRate={0}
      scrollEventThrottle={16}
      style={carouselStyle}
      contentContainerStyle={props.contentContainerStyle}
      onScroll={({ nativeEvent }) => {
        const { x } = nativeEvent.contentOffset;
        if (move(() => rest(x))) beginChange?.();
      }}
    >
      {Children.map(children, (child) => (
        <View style={{ width: snapToInterval }}>{child}</View>
      ))}
    </ScrollView>
  );
}
