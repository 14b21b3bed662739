/*
 * Turns presses and slides on a column of labels into an index for the list beside it. The index
 * in force isn't kept here: it comes in as `currentIndex`, and a choice goes out through
 * `scrollToLabel` or `changeToLabel`. A press names its label directly, while a slide comes by way
 * of `useSlide`, whose place is checked against the labels first.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { VexaDevice } from '../device';
import { BG_DARK_2, CT_DARK_1, CT_DARK_3 } from '../palette';
import { mergeStyle } from '../theme';
import { type SlidePlace, slideStyle, useSlide } from '../useSlide';
import type { ColorTheme } from '../VexaAppearance';
import { VexaThemeText } from '../VexaThemeText';
import { VexaTouchable } from '../VexaTouchable';

/**
 * Can be taken out of the object because it doesn't use `this`. `width` and `height` are getters,
 * and taken out like this they would keep the value read at load.
 */
const { getRpx } = VexaDevice;

export interface StickyBarLook {
  /**
   * Used as it is given, without `getRpx`; only the default is scaled.
   */
  stickyBarItemHeight?: number;
  stickyBarContainerStyle?: StyleProp<ViewStyle>;
  stickyBarItemStyle?: StyleProp<ViewStyle>;
  /**
   * Takes the place of `stickyBarItemStyle` on the current label; the two aren't combined.
   */
  stickyBarHighlightStyle?: StyleProp<ViewStyle>;
  stickyBarTextStyle?: StyleProp<TextStyle>;
  /** Draws each label. */
  renderStickyBar?: (label: string, index: number) => ReactNode;
}

interface Props extends StickyBarLook {
  data: readonly string[];
  currentIndex: number;
  scrollToLabel: (index: number) => void;
  /** Marks a label without scrolling to its row. */
  changeToLabel: (index: number) => void;
  colorTheme: ColorTheme;
}

/** The finger may stray so far from the bar. */
const isBeside = ({ x }: SlidePlace) => x <= -10 || x >= 20;

/** The labels over the right edge of a list, to press or to slide along. */
export function StickyBar(props: Props) {
  const { data, currentIndex, scrollToLabel, changeToLabel, colorTheme, stickyBarItemHeight = getRpx(34) } = props;
  const slide = useSlide(
    stickyBarItemHeight,
    (place) => {
      // An index past either end is dropped here, so the mark stays where it was.
      if (!isBeside(place) && place.index >= 0 && place.index < data.length) changeToLabel(place.index);
    },
    (place) => {
      // Here an index past an end is clamped instead: of 5 labels, 7 gives 4 and -2 gives 0.
      // Without labels the upper bound would be -1, hence the check of the length.
      if (!isBeside(place) && data.length) scrollToLabel(Math.min(Math.max(place.index, 0), data.length - 1));
    },
  );
  return (
    <View
      style={[
        mergeStyle(styles, 'bar', colorTheme),
        { marginTop: -getRpx(34 * data.length + 32) / 2 },
        props.stickyBarContainerStyle,
      ]}
    >
      <View {...slide} style={[styles.labels, slideStyle]}>
        {data.map((label, i) => {
          // biome-ignore lint/suspicious/noArrayIndexKey: a label may stand there twice
          if (props.renderStickyBar) return <View key={i}>{props.renderStickyBar(label, i)}</View>;
          const isCurrent = i === currentIndex;
          // The height stands last, so that a height in the passed styles can't part the labels
          // from the step that `useSlide` was given.
          return (
            <VexaTouchable
              // biome-ignore lint/suspicious/noArrayIndexKey: a label may stand there twice
              key={i}
              aria-current={isCurrent}
              style={[
                isCurrent ? mergeStyle(styles, 'current', colorTheme) : styles.label,
                isCurrent ? props.stickyBarHighlightStyle : props.stickyBarItemStyle,
                { height: stickyBarItemHeight },
              ]}
              onPress={() => scrollToLabel(i)}
            >
              <VexaThemeText style={[mergeStyle(words, 'label', colorTheme), props.stickyBarTextStyle]}>
                {label}
              </VexaThemeText>
            </VexaTouchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The vertical padding of 16 at both ends is the 32 in the bar's `marginTop`, which pulls the bar
 * up from `top: '50%'`; change them together.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: '50%',
    right: getRpx(10),
    width: getRpx(30),
    paddingVertical: getRpx(16),
    alignItems: 'center',
    borderRadius: getRpx(15),
    backgroundColor: '#dcdcdc',
  },
  barDark: { backgroundColor: CT_DARK_3 },
  labels: { width: '100%', alignItems: 'center' },
  label: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  current: { width: getRpx(34), alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  currentDark: { backgroundColor: CT_DARK_1 },
});

const words = StyleSheet.create({
  label: { fontSize: getRpx(24), color: '#ffffff' },
  labelDark: { color: BG_DARK_2 },
});
