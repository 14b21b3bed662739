import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, ScrollViewProps } from 'react-native';
import { HeadedScrollView } from './HeadedScrollView';
import {
  type FooterStatus,
  type HeaderStatus,
  INDICATOR_BODY_MAX_SIZE,
  INDICATOR_MAX_SIZE,
  LoadMoreFooter,
  RefreshHeader,
} from './refreshParts';
import { type ThemedProps, withColorTheme } from './theme';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;
type ScrollTarget = number | { x?: number; y?: number; animated?: boolean };

export interface PullRefreshHandle {
  /** Starts a refresh as if the user had pulled. */
  autoRefresh: () => void;
  /** Like the platform's; offset 0 is the top of the caller's content. */
  scrollTo: (target?: ScrollTarget, ...rest: [x?: number, animated?: boolean]) => void;
  /** The platform's scroll view inside. */
  scrollView: () => ScrollView | null;
}

export interface PullRefreshScrollViewProps extends ScrollViewProps {
  /** A refresh has started: load, and keep `refreshing` true until done. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** Whether to scroll to the content once more after mounting, and how many milliseconds later. */
  initDelay?: boolean;
  delayTime?: number;
  renderHeader?: (status: HeaderStatus) => ReactNode;
  renderFooter?: (status: FooterStatus) => ReactNode;
  /** Ground of header and footer. */
  bgColor?: string;
  showLoadMore?: boolean;
  onLoadMore?: () => void;
  loadFinished?: boolean;
  paddingToBottom?: number;
  ref?: Ref<PullRefreshHandle>;
}

/** The refreshing status stays for at least so many milliseconds. */
const MIN_REFRESH_DURATION = 500;
/** Where the view rests: the header lies just above the visible area. */
const REST = INDICATOR_MAX_SIZE;
/** Where the header's body is fully out. */
const ARMED = INDICATOR_MAX_SIZE - INDICATOR_BODY_MAX_SIZE;
/** Where the view stays while it refreshes. */
const HOLD = ARMED - 2;
/** On some screens an offset can't be met to the last fraction. */
const isAt = (y: number, offset: number) => Math.abs(y - offset) < 1;

interface Course {
  /** The header's status at this very moment, which may be drawn a little later. */
  header: HeaderStatus;
  refreshing: boolean;
  dragging: boolean;
  flinging: boolean;
  /** A scroll back to the rest offset is on its way. */
  backing: boolean;
  startedAt?: number;
  finish?: ReturnType<typeof setTimeout>;
}

function PullRefresh(props: PullRefreshScrollViewProps & ThemedProps) {
  const {
    onRefresh,
    refreshing = false,
    initDelay = true,
    delayTime = 20,
    renderHeader,
    renderFooter,
    bgColor = '#f3f5f7',
    showLoadMore = false,
    onLoadMore,
    loadFinished = false,
    paddingToBottom = 0,
    colorTheme,
    ref,
    children,
    ...rest
  } = props;
  const inner = useRef<ScrollView>(null);
  const { current: course } = useRef<Course>({
    header: 'pullToRefresh',
    refreshing: false,
    dragging: false,
    flinging: false,
    backing: false,
  });
  const [header, setHeader] = useState(course.header);
  const [footer, setFooter] = useState<FooterStatus>('dropdownLoading');
  const [opacity, setOpacity] = useState(0);
  const [isPulled, setPulled] = useState(false);

  function show(status: HeaderStatus): void {
    course.header = status;
    setHeader(status);
  }

  const scrollInner = (y: number, animated = true) => inner.current?.scrollTo({ y, animated });

  function finish(): void {
    course.refreshing = false;
    show('refreshDone');
    scrollInner(REST);
  }

  function endRefresh(): void {
    course.refreshing = false;
    const elapsed = Date.now() - (course.startedAt ?? 0);
    if (elapsed > 0 && elapsed < MIN_REFRESH_DURATION) {
      course.finish = setTimeout(finish, MIN_REFRESH_DURATION - elapsed);
    } else finish();
    course.startedAt = undefined;
  }

  function startRefresh(): void {
    clearTimeout(course.finish);
    course.refreshing = true;
    show('refreshing');
    if (!onRefresh) {
      endRefresh();
      return;
    }
    scrollInner(HOLD);
    onRefresh();
  }

  const autoRefresh = () => {
    if (!course.refreshing) startRefresh();
  };

  const mounted = useEffectEvent(() => {
    if (refreshing) autoRefresh();
    else if (!initDelay) scrollInner(REST, false);
    else return setTimeout(() => scrollInner(REST, false), delayTime);
  });
  const renderedByCaller = useEffectEvent(() => {
    if (course.refreshing && !refreshing) endRefresh();
    else if (!course.refreshing && refreshing) autoRefresh();
  });

  const isFirst = useRef(true);
  // The view's own state changes keep the same props record; only the caller's rendering brings a new one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useLayoutEffect(() => {
    if (!isFirst.current) renderedByCaller();
    isFirst.current = false;
  }, [props]);
  useEffect(() => {
    const settle = mounted();
    return () => {
      clearTimeout(settle);
      clearTimeout(course.finish);
    };
  }, [course]);
  useEffect(() => {
    if (header === 'refreshing' && course.refreshing) course.startedAt ??= Date.now();
  });

  useImperativeHandle(ref, () => ({
    autoRefresh,
    scrollTo(target, ...others) {
      if (typeof target === 'object' && typeof target.y === 'number') target.y += REST;
      (inner.current?.scrollTo as PullRefreshHandle['scrollTo'] | undefined)?.(
        typeof target === 'number' ? target + REST : target,
        ...others,
      );
    },
    scrollView: () => inner.current,
  }));

  function scrollBack(): void {
    if (course.backing) return;
    course.backing = true;
    scrollInner(REST);
  }

  function followHeader(y: number): void {
    if (isAt(y, REST) || isAt(Math.abs(y - REST), 132)) course.backing = false;
    // While it refreshes the header stays out, on its way there too.
    if (y >= REST || isAt(y, REST) || course.refreshing) return;
    if (course.dragging) {
      setPulled(true);
      show(y <= ARMED ? 'releaseToRefresh' : 'pullToRefresh');
    } else if (y > ARMED || course.flinging || course.header === 'pullToRefresh') scrollBack();
  }

  function checkLoadMore({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent): void {
    if (!showLoadMore || layoutMeasurement.height + contentOffset.y < contentSize.height - paddingToBottom) return;
    if (onLoadMore && !loadFinished) onLoadMore();
    else setFooter('noMoreData');
  }

  function endDrag(y: number): void {
    course.dragging = false;
    setPulled(false);
    if (course.refreshing) {
      if (y <= REST) scrollInner(0);
    } else if (course.header === 'releaseToRefresh') startRefresh();
    else if (y <= REST) scrollInner(REST);
  }

  return (
    <HeadedScrollView
      {...rest}
      ref={inner}
      head={INDICATOR_MAX_SIZE}
      onScrollBeginDrag={(event: ScrollEvent) => {
        course.dragging = true;
        // The finger has stopped whatever scroll was on its way.
        course.backing = false;
        setOpacity(1);
        rest.onScrollBeginDrag?.(event);
      }}
      onScroll={(event: ScrollEvent) => {
        followHeader(event.nativeEvent.contentOffset.y);
        rest.onScroll?.(event);
      }}
      onScrollEndDrag={(event: ScrollEvent) => {
        endDrag(event.nativeEvent.contentOffset.y);
        checkLoadMore(event.nativeEvent);
        rest.onScrollEndDrag?.(event);
      }}
      onMomentumScrollBegin={(event: ScrollEvent) => {
        course.flinging = true;
        rest.onMomentumScrollBegin?.(event);
      }}
      onMomentumScrollEnd={(event: ScrollEvent) => {
        course.flinging = false;
        checkLoadMore(event.nativeEvent);
        rest.onMomentumScrollEnd?.(event);
      }}
    >
      <RefreshHeader
        status={header}
        isPulled={isPulled}
        render={renderHeader}
        bgColor={bgColor}
        opacity={opacity}
        inset={paddingToBottom}
        colorTheme={colorTheme}
      />
      {children}
      {showLoadMore && (
        <LoadMoreFooter
          status={footer}
          render={renderFooter}
          bgColor={bgColor}
          opacity={opacity}
          still={footer === 'noMoreData'}
        />
      )}
    </HeadedScrollView>
  );
}

export const PullRefreshScrollView = withColorTheme({ forwardRef: true })(PullRefresh);
