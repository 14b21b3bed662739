/*
 * Draws tabs in a horizontal scroller and keeps an underline below the chosen label. Tabs and
 * labels report their layouts into two records, and each render derives the underline's offset and
 * width from these and from `checked`. A press prepares the animation, changes `checked` and then
 * tells the owner. The underline needs every tab measured before it gets a width.
 */
import { isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import {
  LayoutAnimation,
  type LayoutChangeEvent,
  type LayoutRectangle,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  UIManager,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { makeStyles } from '../styles';

interface KivScrollBarProps {
  tabData?: ReadonlyArray<{ name: ReactNode }>;
  /** The tab that the underline begins with, from 1. */
  checkedIndex?: number;
  /** How long the underline is on its way, in ms. */
  tabDuration?: number;
  /** Gets the number of the pressed tab, from 1. */
  clickCallback?: (tab: number) => void;
  width?: number;
  tabStyle?: StyleProp<ViewStyle>;
  tabItemStyle?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
  barScrollViewStyle?: StyleProp<ViewStyle>;
  /** Drawn within the underline. */
  animatedView?: ReactElement;
  animateStyle?: StyleProp<ViewStyle>;
  notShowAnimatedView?: boolean;
}

// Android runs layout animations only after this switch, which has to be set once before the first
// one. The optional call covers a `UIManager` without the function.
if (Platform.OS === 'android') UIManager.setLayoutAnimationEnabledExperimental?.(true);

const { easeInEaseOut } = LayoutAnimation.Types;
const { opacity } = LayoutAnimation.Properties;

/** Tabs in a strip that scrolls, with a line under the chosen one. */
export function KivScrollBar(props: KivScrollBarProps) {
  const { tabData = [], tabDuration = 120, clickCallback } = props;
  const s = useStyles();
  const window = useWindowDimensions();
  const width = props.width ?? window.width;
  // Only the first value of `checkedIndex` is used; after that, presses alone move the choice.
  const [checked, setChecked] = useState(props.checkedIndex ?? 1);
  /** Where tabs and their labels stand, by number. */
  const [tabs, setTabs] = useState<Readonly<Record<number, LayoutRectangle>>>({});
  // A label's `x` is measured from its own tab, not from the strip, which is why the tab widths
  // are added below.
  const [labels, setLabels] = useState<Readonly<Record<number, LayoutRectangle>>>({});
  // Makes the layout handler for one tab. The functional update matters: many layouts can arrive
  // before the next render, and spreading an older record would drop some of them.
  const noteIn =
    (set: typeof setTabs, tab: number) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      set((known) => ({ ...known, [tab]: layout }));

  // Tabs count from 1 here, as in `checkedIndex` and `clickCallback`.
  const numbers = tabData.map((_, place) => place + 1);
  // Undefined while unmeasured, and also when `checked` is no tab's number, such as 0; the
  // underline then has no width.
  const label = labels[checked];
  // True for an empty list as well, so the line below still has to test `label`.
  const isMeasured = numbers.every((tab) => tabs[tab] && labels[tab]);
  // The widths of all tabs left of the chosen one. With tabs of 60 and 80 before tab 3 and a label
  // at 8 within it, the underline starts at 60 + 80 + 8 = 148.
  const before = numbers.filter((tab) => tab < checked).reduce((sum, tab) => sum + (tabs[tab]?.width ?? 0), 0);
  const line = isMeasured && label ? { marginLeft: before + label.x, width: label.width } : { marginLeft: 0, width: 0 };

  function choose(tab: number): void {
    // Applies to the next layout change, so it has to come before `setChecked`.
    LayoutAnimation.configureNext({
      duration: tabDuration,
      create: { type: easeInEaseOut, property: opacity },
      update: { type: easeInEaseOut },
    });
    setChecked(tab);
    // Called for a press on the tab that is already chosen too.
    clickCallback?.(tab);
  }
  return (
    <View style={[s.bar, { width }, props.barStyle]}>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={[s.strip, { width }, props.barScrollViewStyle]}
      >
        {tabData.map(({ name }, place) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
            key={place}
            role="tab"
            aria-selected={place + 1 === checked}
            style={[s.tab, props.tabStyle]}
            onLayout={noteIn(setTabs, place + 1)}
            onPress={() => choose(place + 1)}
          >
            <View style={[s.label, props.tabItemStyle]} onLayout={noteIn(setLabels, place + 1)}>
              {isValidElement(name) ? name : <Text style={s.text}>{name}</Text>}
            </View>
          </Pressable>
        ))}
        {!props.notShowAnimatedView && (
          <View
            testID="underline"
            style={[s.line, line, { transitionDuration: `${tabDuration}ms` } as ViewStyle, props.animateStyle]}
          >
            {props.animatedView}
          </View>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * The underline stands at `left: 0`, so its `marginLeft` is the full distance from the start of
 * the strip and scrolls along with the tabs.
 */
const useStyles = makeStyles((c) => ({
  bar: { height: 44 },
  strip: { height: 44, backgroundColor: c.card },
  tab: { paddingHorizontal: 8 },
  label: { height: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: c.card },
  text: { fontSize: 14, lineHeight: 20, color: c.text },
  line: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 2,
    marginTop: -1,
    backgroundColor: c.mark,
    // Browsers move it by style.
    ...({ transitionProperty: 'margin-left, width', transitionTimingFunction: 'ease-in-out' } as object),
  },
}));
