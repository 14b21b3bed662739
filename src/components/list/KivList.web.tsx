import {
  memo,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { type CustomContainerComponentProps, type CustomItemComponentProps, Virtualizer } from 'virtua';
import { VexaScrollView, type VexaScrollViewHandle } from '#/kit/VexaScrollView';
import { useColors } from '../styles';
import { type KivListProps, ListEnd, NoRows, useLoadMore } from './listParts';

/** Rows are hardly lower than a finger needs. */
const LOWEST_ROW = 40;

/** The list of a browser: draws the rows near the window and keeps the room of all others free. */
export function KivList<T>(props: KivListProps<T>) {
  const { data, keyExtractor, renderItem, lowestRow = LOWEST_ROW, header, style, contentContainerStyle, ref } = props;
  const colors = useColors();
  const scroller = useRef<VexaScrollViewHandle>(null);
  const screen = useWindowDimensions();
  // Drawn until the first scroll, also if the device is turned before.
  const firstRows = Math.ceil(Math.max(screen.width, screen.height) / lowestRow);
  const first = useMemo(() => Array.from({ length: firstRows }, (_, index) => index), [firstRows]);
  const { box, area, above, hasScrolled, look, drawNow } = useScrollArea(props);
  const scrollToTop = () => scroller.current?.scrollTo({ y: 0, animated: false });
  useImperativeHandle(ref, () => ({ scrollToTop }));
  // Other rows begin with their first one. The browser would keep in place what stands below them.
  const isEmptied = data.length === 0 && !header;
  const begin = useEffectEvent(scrollToTop);
  useLayoutEffect(() => {
    if (isEmptied) begin();
  }, [isEmptied]);
  return (
    <VexaScrollView
      ref={scroller}
      {...usePull(props)}
      bgColor={colors.page}
      style={[{ flex: 1 }, style]}
      contentContainerStyle={[{ flexGrow: 1 }, contentContainerStyle]}
    >
      {header}
      {props.sticky && <View style={stays}>{props.sticky}</View>}
      {data.length === 0 && <NoRows {...props} />}
      <div ref={box}>
        {/* Made with the first rows, which it then draws at once. */}
        {data.length > 0 && (
          <Virtualizer
            data={data}
            as={Rows}
            item={Item}
            scrollRef={area}
            startMargin={above}
            bufferSize={screen.height}
            ssrCount={Math.min(firstRows, data.length)}
            // Rows that arrive before the first scroll, too.
            keepMounted={hasScrolled ? undefined : first}
            onScroll={drawNow}
            onResize={look}
          >
            {(item: T, index) => (
              <Row key={keyExtractor(item, index)} item={item} index={index} renderItem={renderItem} />
            )}
          </Virtualizer>
        )}
      </div>
      {props.footer ?? <ListEnd {...props} />}
    </VexaScrollView>
  );
}

/** The scroll view takes `refreshing` for a pull and asks. What is loaded anew from code has been asked for already. */
function usePull<T>({ onRefresh, refreshing = false }: KivListProps<T>) {
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (isPulled && !refreshing) setPulled(false);
  }, [refreshing, isPulled]);
  const pull = () => {
    setPulled(true);
    onRefresh?.();
  };
  return { onRefresh: onRefresh && pull, refreshing: refreshing && isPulled };
}

/** Only browsers know this place. */
const stays = { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle;

/** Takes presses also right after a scroll, when the virtualizer would let them through. */
function Rows({ children, style, ref }: CustomContainerComponentProps) {
  return (
    <ul ref={ref} style={{ ...style, pointerEvents: 'auto', margin: 0, padding: 0, listStyle: 'none' }}>
      {children}
    </ul>
  );
}

function Item({ children, style, index, ref }: CustomItemComponentProps) {
  return (
    <li ref={ref} aria-posinset={index + 1} style={style}>
      {children}
    </li>
  );
}

interface RowProps<T> {
  item: T;
  index: number;
  renderItem: (item: T, index: number) => ReactNode;
}

/** Draws again only when its item has changed, however often the list scrolls. */
const Row = memo(function Row<T>({ item, index, renderItem }: RowProps<T>) {
  return renderItem(item, index);
}) as <T>(props: RowProps<T>) => ReactNode;

function scrollerOf(element: HTMLElement): HTMLElement {
  const parent = element.parentElement;
  if (!parent) return element;
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent);
}

type ScrollTo = (to?: ScrollToOptions | number, ...others: number[]) => void;

/**
 * When rows turn out higher or lower, the others are kept in place by a browser's `scrollTo`. The framework gives the
 * element one of its own, which takes that for the way to the top.
 */
function understandBrowser(window: HTMLElement): void {
  const own = window.scrollTo as ScrollTo;
  const scrollTo: ScrollTo = (to, ...others) =>
    typeof to === 'object' && 'top' in to ? window.scroll(to) : own.call(window, to, ...others);
  window.scrollTo = scrollTo;
}

/** Where the rows scroll, what stands above them there, and a look at whether the next page is due. */
function useScrollArea<T>(props: KivListProps<T>) {
  const box = useRef<HTMLDivElement>(null);
  const [above, setAbove] = useState(0);
  const [scrolls, redraw] = useReducer((count: number) => count + 1, 0);
  const loadMore = useLoadMore(props);
  const area = useMemo(
    () => ({
      get current() {
        return box.current && scrollerOf(box.current);
      },
    }),
    [],
  );
  const look = useEffectEvent(() => {
    const window = area.current;
    if (!window?.clientHeight || !box.current) return; // Another screen covers this one.
    setAbove(box.current.getBoundingClientRect().top - window.getBoundingClientRect().top + window.scrollTop);
    if (window.scrollHeight - window.scrollTop < 2 * window.clientHeight) loadMore();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows, or a higher header, stand elsewhere
  useLayoutEffect(() => look(), [props.data, props.header]);
  useLayoutEffect(() => void (area.current && understandBrowser(area.current)), [area]);
  /** The rows would come a frame after the scroll that needs them; a drawing that can't wait takes them along. */
  const drawNow = () =>
    flushSync(() => {
      look();
      redraw();
    });
  return { box, area, above, hasScrolled: scrolls > 0, look, drawNow };
}
