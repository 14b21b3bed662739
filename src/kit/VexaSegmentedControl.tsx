/*
 * Draws a row of radio segments and keeps the index of the chosen one in its own state. A press
 * moves the mark at once and then tells the caller. New props that carry a `selectedIndex`
 * overwrite that state, so a caller can confirm the press or undo it.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BG_DARK_3, CT_DARK_1, RED_DARK } from './palette';
import { mergeStyle, type ThemedProps, withColorTheme } from './theme';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

interface VexaSegmentedControlProps {
  values?: readonly string[];
  /**
   * Left out, nothing is marked at first and presses alone move the mark.
   */
  selectedIndex?: number;
  enabled?: boolean;
  /**
   * Called before `onValueChange`, and like it only when the choice really changes.
   */
  onChange?: (index: number) => void;
  onValueChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
  segmentStyle?: StyleProp<ViewStyle>;
  segmentTextStyle?: StyleProp<TextStyle>;
  selectedSegmentStyle?: StyleProp<ViewStyle>;
  selectedSegmentTextStyle?: StyleProp<TextStyle>;
}

/** Equal segments side by side, one of them chosen. */
function SegmentedControl(props: VexaSegmentedControlProps & ThemedProps) {
  const { values = [], selectedIndex, enabled = true, colorTheme } = props;
  const [chosen, setChosen] = useState(selectedIndex);
  // The caller's choice holds with each of its drawings. Without one the control keeps its own.
  const [given, setGiven] = useState(props);
  // A render caused by the control's own state keeps the same props object, so a press survives
  // it; a render from above brings a new one. With `selectedIndex` 0 and segment 1 pressed, the
  // mark stands on 1 until new props arrive: 0 moves it back, undefined leaves it. Storing the
  // props first ends the repeat, since the next pass finds them equal.
  if (given !== props) {
    setGiven(props);
    if (selectedIndex !== undefined) setChosen(selectedIndex);
  }
  function choose(i: number, value: string): void {
    if (i === chosen) return;
    setChosen(i);
    props.onChange?.(i);
    props.onValueChange?.(value);
  }
  return (
    <View
      role="radiogroup"
      style={[mergeStyle(styles, 'segments', colorTheme), !enabled && styles.disabledSegments, props.style]}
    >
      {values.map((value, i) => {
        // In both style lists below the entries for the chosen segment follow the general ones,
        // because later styles win.
        const isChosen = i === chosen;
        return (
          <VexaTouchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a text may stand there twice
            key={`${value}-${i}`}
            role="radio"
            aria-checked={isChosen}
            disabled={!enabled}
            hitSlop={{ top: 9, bottom: 9 }}
            style={[
              styles.segmentItem,
              isChosen && mergeStyle(styles, 'selectedSegment', colorTheme),
              props.segmentStyle,
              isChosen && props.selectedSegmentStyle,
            ]}
            onPress={() => choose(i, value)}
          >
            <VexaThemeText
              numberOfLines={1}
              style={[
                mergeStyle(words, 'segmentItemText', colorTheme),
                isChosen && words.selectedSegmentText,
                props.segmentTextStyle,
                isChosen && props.selectedSegmentTextStyle,
              ]}
            >
              {value}
            </VexaThemeText>
          </VexaTouchable>
        );
      })}
    </View>
  );
}

export const VexaSegmentedControl = withColorTheme({ forwardRef: true })(SegmentedControl);

/**
 * A height of 30 less the padding of 2 on both sides leaves segments 26 high; the `hitSlop` of 9
 * above and below brings the touch height to 44.
 */
const styles = StyleSheet.create({
  segments: { height: 30, flexDirection: 'row', padding: 2, borderRadius: 2, backgroundColor: '#F3F3F3' },
  segmentsDark: { backgroundColor: BG_DARK_3 },
  disabledSegments: { opacity: 0.8 },
  segmentItem: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  selectedSegment: { borderRadius: 2, backgroundColor: '#F23030' },
  selectedSegmentDark: { backgroundColor: RED_DARK },
});

const words = StyleSheet.create({
  segmentItemText: { fontSize: 14, color: '#252525' },
  segmentItemTextDark: { color: CT_DARK_1 },
  selectedSegmentText: { color: CT_DARK_1 },
});
