import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CT_DARK_1, RED_DARK } from './palette';
import { px2dp } from './scale';
import { useColorTheme } from './theme';
import { VexaThemeText } from './VexaThemeText';
import { VexaTouchable } from './VexaTouchable';

/** What a tab view tells its bar, wherever in `renderTabBar` that stands. */
export const TabsContext = createContext<{
  labels: readonly ReactNode[];
  current: number;
  goToPage: (page: number) => void;
}>({ labels: [], current: 0, goToPage() {} });

interface ScrollTabBarProps {
  style?: StyleProp<ViewStyle>;
  /** Style of the row that holds the tabs. */
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  underlineStyle?: StyleProp<ViewStyle>;
  activeTextColor?: string;
  inactiveTextColor?: string;
  tabsFontSize?: number;
  tabActiveFontSize?: number;
}

/** The tabs above the pages of a tab view. More than fit are scrolled, with the chosen one in view. */
export function ScrollTabBar(props: ScrollTabBarProps) {
  const { labels, current, goToPage } = useContext(TabsContext);
  const isDark = useColorTheme() === 'dark';
  const { activeTextColor = isDark ? CT_DARK_1 : '#262626', inactiveTextColor = isDark ? '#A8A6A6' : '#666' } = props;
  const { tabsFontSize = px2dp(16), tabActiveFontSize = px2dp(18) } = props;
  const bar = useRef<ScrollView>(null);
  const room = useRef(0);
  const places = useRef<Record<number, LayoutRectangle>>({});
  useEffect(() => {
    const place = places.current[current];
    if (place) bar.current?.scrollTo({ x: place.x - (room.current - place.width) / 2 });
  }, [current]);

  return (
    <View style={[styles.bar, props.style]}>
      <ScrollView
        ref={bar}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.tabs, props.tabsContainerStyle]}
        onLayout={({ nativeEvent }) => {
          room.current = nativeEvent.layout.width;
        }}
      >
        {labels.map((label, page) => {
          const isActive = page === current;
          const text = isActive
            ? { color: activeTextColor, fontSize: tabActiveFontSize, fontWeight: '600' as const }
            : { color: inactiveTextColor, fontSize: tabsFontSize };
          return (
            <VexaTouchable
              // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
              key={page}
              role="tab"
              aria-selected={isActive}
              style={[styles.tab, props.tabStyle]}
              onPress={() => goToPage(page)}
              onLayout={({ nativeEvent }) => {
                places.current[page] = nativeEvent.layout;
              }}
            >
              {typeof label === 'string' ? (
                <VexaThemeText numberOfLines={1} style={[text, props.textStyle]}>
                  {label}
                </VexaThemeText>
              ) : (
                label
              )}
              {isActive && <View style={[styles.underline, isDark && styles.underlineDark, props.underlineStyle]} />}
            </VexaTouchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: px2dp(44) },
  tabs: { flexGrow: 1, justifyContent: 'center' },
  tab: { height: '100%', paddingHorizontal: px2dp(14), alignItems: 'center', justifyContent: 'center' },
  underline: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: px2dp(24),
    height: px2dp(3),
    backgroundColor: '#F2270C',
  },
  underlineDark: { backgroundColor: RED_DARK },
});
