import {
  Children,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ScrollTabBar, TabsContext } from './ScrollTabBar';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export interface ScrollTabViewProps {
  /** The pages, each with its tab's title as `tabLabel`: a text, or an element that is drawn as it is. */
  children?: ReactNode;
  tabBarPosition?: 'top';
  initialPage?: number;
  /** The page to show, for a screen that steers it. */
  page?: number;
  /** No swiping between the pages; the tabs still change them. */
  locked?: boolean;
  /** Builds all pages at once; otherwise each one when it first comes into view. */
  preLoad?: boolean;
  /** How many pages on each side of the current one follow the screen's changes at once: all, unless said otherwise. */
  rerendingSiblingNumber?: number;
  tabIsComponent?: boolean;
  /** A press on a tab always shows its page at once. */
  scrollWithoutAnimation?: boolean;
  /** Draws the bar: a `ScrollTabBar`, with more around it if need be. */
  renderTabBar?: () => ReactNode;
  /** The user has changed the page. */
  onChangeTab?: (change: { i: number; from: number }) => void;
  onScroll?: (event: ScrollEvent) => void;
  /** Called once the first page stands. */
  onInteractionManagerRun?: (event: { i: number }) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<{ goToPage: (page: number) => void }>;
}

/** A page far from the current one keeps its picture until it comes near. */
const Page = memo(
  ({ children }: { children: ReactNode; isNear: boolean }) => children,
  (_, { isNear }) => !isNear,
);

/** Pages beside each other under a bar of tabs. */
function ScrollTabView(props: ScrollTabViewProps) {
  const { initialPage = 0, page, preLoad, locked, rerendingSiblingNumber = Number.POSITIVE_INFINITY, ref } = props;
  const pages = Children.toArray(props.children).filter((child): child is ReactElement<{ tabLabel?: ReactNode }> =>
    isValidElement(child),
  );
  const area = useRef<ScrollView>(null);
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [current, setCurrent] = useState(page ?? initialPage);
  /** The page that a swipe brings into view beside the current one. */
  const [coming, setComing] = useState(current);
  const [built, setBuilt] = useState<readonly number[]>([]);
  const [steered, setSteered] = useState(page);
  if (page !== steered) {
    setSteered(page);
    if (page !== undefined) setCurrent(page);
  }
  const inView = [current, coming];
  if (!inView.every((i) => built.includes(i))) setBuilt([...built, ...inView]);

  const showCurrent = useEffectEvent(() => area.current?.scrollTo({ x: current * width, animated: false }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: these change the place of the current page
  useLayoutEffect(() => showCurrent(), [current, width]);
  const tellStart = useEffectEvent(() => props.onInteractionManagerRun?.({ i: current }));
  useEffect(() => {
    const start = setTimeout(tellStart);
    return () => clearTimeout(start);
  }, []);

  const goToPage = (i: number) => {
    setComing(i);
    if (i === current || !pages[i]) return;
    setCurrent(i);
    props.onChangeTab?.({ i, from: current });
  };
  useImperativeHandle(ref, () => ({ goToPage }));

  const follow = ({ nativeEvent }: ScrollEvent) => {
    const place = nativeEvent.contentOffset.x / width;
    const nearest = Math.round(place);
    if (Math.abs(place - nearest) * width < 1) goToPage(nearest);
    else setComing(place > current ? Math.ceil(place) : Math.floor(place));
  };

  return (
    <TabsContext value={{ labels: pages.map(({ props: { tabLabel } }) => tabLabel), current, goToPage }}>
      <View style={[styles.whole, props.style]}>
        {props.renderTabBar ? props.renderTabBar() : <ScrollTabBar />}
        <ScrollView
          ref={area}
          horizontal
          pagingEnabled
          keyboardShouldPersistTaps="handled"
          scrollEnabled={!locked}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          style={styles.whole}
          contentContainerStyle={styles.pages}
          // Below another screen it has none, and the lists in it would lose their place.
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
          onScroll={(event) => {
            follow(event);
            props.onScroll?.(event);
          }}
          onMomentumScrollEnd={follow}
        >
          {pages.map((child, i) => (
            <View
              key={child.key}
              role="tabpanel"
              aria-hidden={i !== current}
              style={[{ width }, !inView.includes(i) && hidden]}
            >
              {(preLoad || built.includes(i)) && (
                <Page isNear={Math.abs(i - current) <= rerendingSiblingNumber}>{child}</Page>
              )}
            </View>
          ))}
        </ScrollView>
      </View>
    </TabsContext>
  );
}

/** Keeps the keyboard of a browser out of the pages beside the current one. */
const hidden = { visibility: 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  whole: { flex: 1 },
  pages: { height: '100%' },
});

/** A tabbed pager and its bar. */
export const VexaScrollTabView = { ScrollTabView, ScrollTabBar };
