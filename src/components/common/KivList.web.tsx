import {
  memo,
  type ReactNode,
  type RefCallback,
  useCallback,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { VexaScrollView, type VexaScrollViewHandle } from '#/kit/VexaScrollView';
import { type KivListProps, ListEnd, NoRows, useLoadMore } from './listParts';
import { placeRows } from './rowPlaces';
import { useColors } from './styles';

/** Rows drawn before anything is measured. */
const FIRST_ROWS = 16;
/** Rows are kept this far beyond the window, in windows. */
const MARGIN = 0.5;

/**
 * The list of a browser: draws the rows near the window and keeps the room of all others free.
 * Rows come in the frame that scrolls them into view, so that even a fast scroll never shows a gap.
 */
export function KivList<T>(props: KivListProps<T>) {
  const { data, keyExtractor, renderItem, header, style, contentContainerStyle, ref } = props;
  const colors = useColors();
  const scroller = useRef<VexaScrollViewHandle>(null);
  const loadMore = useLoadMore(props);
  const { box, first, last, place, measure } = useRowWindow(props, loadMore);
  useImperativeHandle(ref, () => ({ scrollToTop: () => scroller.current?.scrollTo({ y: 0, animated: false }) }));
  return (
    <VexaScrollView
      ref={scroller}
      onRefresh={props.onRefresh}
      refreshing={props.refreshing}
      bgColor={colors.page}
      style={[{ flex: 1 }, style]}
      contentContainerStyle={[{ flexGrow: 1 }, contentContainerStyle]}
    >
      {header}
      {data.length === 0 && <NoRows {...props} />}
      <div ref={box} style={{ height: place(data.length), flexShrink: 0 }}>
        <ul style={{ margin: 0, padding: 0, listStyle: 'none', transform: `translateY(${place(first)}px)` }}>
          {data.slice(first, last).map((item, offset) => (
            <Row
              key={keyExtractor(item, first + offset)}
              item={item}
              index={first + offset}
              count={data.length}
              renderItem={renderItem}
              measure={measure}
            />
          ))}
        </ul>
      </div>
      <ListEnd {...props} />
    </VexaScrollView>
  );
}

interface RowProps<T> {
  item: T;
  index: number;
  count: number;
  renderItem: (item: T, index: number) => ReactNode;
  measure: RefCallback<HTMLElement>;
}

const Row = memo(function Row<T>({ item, index, count, renderItem, measure }: RowProps<T>) {
  return (
    <li
      ref={measure}
      data-row={index}
      aria-posinset={index + 1}
      aria-setsize={count}
      style={{ display: 'flex', flexDirection: 'column' }}
    >
      {renderItem(item, index)}
    </li>
  );
}) as <T>(props: RowProps<T>) => ReactNode;

function scrollerOf(element: HTMLElement): HTMLElement {
  const parent = element.parentElement;
  if (!parent) return element;
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent);
}

/** Which rows to draw, and where. `onNearEnd` is called while less than a window is left below. */
function useRowWindow<T>({ data, keyExtractor, onRefresh }: KivListProps<T>, onNearEnd: () => void) {
  const box = useRef<HTMLDivElement>(null);
  const scroller = useRef<HTMLElement>(null);
  const [heights] = useState(() => new Map<string, number>());
  const [{ first, last }, setRange] = useState({ first: 0, last: FIRST_ROWS });
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const keyOf = (index: number) => keyExtractor(data[index] as T, index);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same rows keep their keys
  const places = useMemo(() => placeRows(data.length, heights, keyOf), [data, heights]);

  const scrolledPast = () =>
    (scroller.current?.getBoundingClientRect().top ?? 0) - (box.current?.getBoundingClientRect().top ?? 0);

  const look = useEffectEvent(() => {
    const height = scroller.current?.clientHeight;
    if (!scroller.current || !height) return; // Another screen covers this one.
    const above = scrolledPast();
    const next = {
      first: places.at(above - height * MARGIN),
      last: places.at(above + height * (1 + MARGIN)) + 1,
    };
    setRange((range) => (range.first === next.first && range.last === next.last ? range : next));
    if (scroller.current.scrollHeight - scroller.current.scrollTop < 2 * height) onNearEnd();
  });

  /** Rows above the window that turn out higher or lower than thought must not move what one is reading. */
  const takeHeights = useEffectEvent((entries: readonly ResizeObserverEntry[]) => {
    const measured = new Map<number, number>();
    for (const { target, borderBoxSize } of entries) {
      const index = Number((target as HTMLElement).dataset.row);
      const height = borderBoxSize[0]?.blockSize;
      if (!height || index >= data.length) continue;
      measured.set(index, height);
      heights.set(keyOf(index), height);
    }
    const reading = places.at(scrolledPast());
    const before = places.top(reading);
    if (!places.measure(measured)) return;
    flushSync(redraw);
    const moved = places.top(reading) - before;
    if (moved && scroller.current) scroller.current.scrollTop += moved;
    flushSync(look);
  });

  const [observer] = useState(() => new ResizeObserver((entries) => takeHeights(entries)));
  const measure = useCallback(
    (row: HTMLElement | null) => {
      if (!row) return;
      observer.observe(row);
      return () => observer.unobserve(row);
    },
    [observer],
  );

  const pulls = Boolean(onRefresh);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list that can be pulled has another scroll area
  useLayoutEffect(() => {
    if (!box.current) return;
    const area = scrollerOf(box.current);
    scroller.current = area;
    area.style.setProperty('overflow-anchor', 'none');
    // Rendered at once, in the frame that shows the new place.
    const lookNow = () => flushSync(look);
    const resized = new ResizeObserver(lookNow);
    resized.observe(area);
    area.addEventListener('scroll', lookNow, { passive: true });
    return () => {
      resized.disconnect();
      area.removeEventListener('scroll', lookNow);
    };
  }, [pulls]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows stand elsewhere
  useLayoutEffect(() => look(), [places]);

  return { box, first, last, place: places.top, measure };
}
