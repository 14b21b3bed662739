import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { VexaThemeText } from './VexaThemeText';

interface VexaMarqueeProps {
  children: string;
  /** How far the text moves in a second. */
  speed?: number;
  isInteraction?: boolean;
  useNativeDriver?: boolean;
  /** What concerns letters reaches the text, all else the box around it. */
  style?: StyleProp<TextStyle>;
}

const OF_LETTERS = /^(color|font(Size|Weight|Style|Family)|letterSpacing|lineHeight|textDecorationLine)$/;

/** What a style says of the letters, or all else. What it leaves open must stay away: on devices it would undo the theme. */
const partOf = (style: StyleProp<TextStyle>, isLetters: boolean): TextStyle =>
  Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => OF_LETTERS.test(name) === isLetters),
  );

/** A line of text that runs from right to left for ever. Its box has the size that `style` and its parent give. */
export function VexaMarquee(props: VexaMarqueeProps) {
  const { children, style } = props;
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  const [offset] = useState(() => new Animated.Value(0));
  const boxWidth = useRef(0);
  const length = useRef(0);
  const isRunning = useRef(false);

  function pass(way: number): void {
    const { speed = 30, isInteraction = true, useNativeDriver = false } = latest.current;
    // Such a pass would never end, or end at once.
    if (speed <= 0) return;
    const toValue = -length.current;
    const duration = (way / speed) * 1000;
    Animated.timing(offset, { toValue, duration, easing: Easing.linear, isInteraction, useNativeDriver }).start(
      ({ finished }) => {
        if (!finished || !isRunning.current) return;
        offset.setValue(boxWidth.current);
        pass(boxWidth.current + length.current);
      },
    );
  }
  function measure(width: number): void {
    length.current = width;
    // Without a length no pass would take any time.
    if (isRunning.current || width <= 0) return;
    isRunning.current = true;
    pass(width);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text waits where this one stops until it is measured
  useLayoutEffect(
    () => () => {
      isRunning.current = false;
      offset.stopAnimation();
    },
    [children, offset],
  );
  return (
    <View
      style={[partOf(style, false), styles.box]}
      onLayout={({ nativeEvent }) => {
        boxWidth.current = nativeEvent.layout.width;
      }}
    >
      <Animated.View style={[styles.line, { transform: [{ translateX: offset }] }]}>
        <VexaThemeText
          // A new one is always measured, also when it is as long as the one before.
          key={children}
          numberOfLines={1}
          style={partOf(style, true)}
          onLayout={({ nativeEvent }) => measure(nativeEvent.layout.width)}
        >
          {children}
        </VexaThemeText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', overflow: 'hidden' },
  // Wide enough that no text is cut.
  line: { position: 'absolute', left: 0, width: 100_000, flexDirection: 'row' },
});
