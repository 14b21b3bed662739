import { Children, type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useScrollRest } from '../list/useScrollRest';

interface KivCarouselProps {
  /** The slides. */
  children: ReactNode;
  /** Of the whole window, unless told. */
  width?: number;
  height?: number;
  autoplay?: boolean;
  /** Gets the place of the slide on show, from 0. */
  onPress?: (index: number) => void;
  carouselStyle?: StyleProp<ViewStyle>;
  pointStyle?: StyleProp<ViewStyle>;
  pointActiveStyle?: StyleProp<ViewStyle>;
}

/** How long a slide stays, and how long the carousel leaves a strip alone that was moved by hand, in ms. */
const STAY = 3000;
/** A strip that has just been drawn can't be moved yet, in ms. */
const DRAWN = 10;
/** A finger that moves the strip no further leaves the slide where it is. */
const SLIP = 10;

/** Slides that take turns, without an end on either side. */
export function KivCarousel(props: KivCarouselProps) {
  const { children, height = 200, autoplay = false, onPress } = props;
  const window = useWindowDimensions();
  const width = props.width ?? window.width;
  const slides = Children.toArray(children);
  const count = slides.length;
  /** Twice all slides and the first again: first, middle and last page look alike. */
  const last = 2 * count;
  const strip = useRef<ScrollView>(null);
  const [page, setPage] = useState(count);

  const offset = useRef(0);
  /** Where the strip was when it began to be moved by hand. */
  const grip = useRef<number>(undefined);
  const isHeld = useRef(false);
  /** It moves by itself. */
  const isLed = useRef(false);
  const move = useScrollRest();
  const [isLeftAlone, setLeftAlone] = useState(false);
  const jumping = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  function scrollTo(target: number, animated: boolean): void {
    const x = target * width;
    isLed.current = Math.abs(offset.current - x) > 1;
    strip.current?.scrollTo({ x, animated });
  }
  function turnTo(target: number): void {
    setPage(target);
    scrollTo(target, true);
  }
  /** The first slide, from its page in the middle. */
  function begin(): void {
    setPage(count);
    clearTimeout(jumping.current);
    jumping.current = setTimeout(() => scrollTo(count, false), DRAWN);
  }
  const beginAnew = useEffectEvent(begin);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pages stand elsewhere
  useLayoutEffect(() => beginAnew(), [count, width]);

  const advance = useEffectEvent(() => {
    if (page === last) scrollTo(0, false);
    turnTo(page === last ? 1 : page + 1);
  });
  useEffect(() => {
    if (!autoplay || isLeftAlone || count === 0) return undefined;
    const timer = setInterval(() => advance(), STAY);
    return () => clearInterval(timer);
  }, [autoplay, isLeftAlone, count]);
  useEffect(
    () => () => {
      clearTimeout(jumping.current);
      clearTimeout(waiting.current);
    },
    [],
  );

  function take(x: number): void {
    grip.current = x;
    isLed.current = false;
    clearTimeout(waiting.current);
    setLeftAlone(true);
  }
  function letGo(x: number): void {
    const moved = x - (grip.current ?? x);
    grip.current = undefined;
    isHeld.current = false;
    clearTimeout(waiting.current);
    waiting.current = setTimeout(() => setLeftAlone(false), STAY);
    turnTo(Math.abs(moved) > SLIP ? page + Math.sign(moved) : page);
  }
  const isOffPage = () => Math.abs(offset.current - page * width) > 1;
  function rest(): void {
    if (isHeld.current) return;
    isLed.current = false;
    if (grip.current !== undefined) letGo(offset.current);
    else if (page === 0 || page === last) begin();
    else if (isOffPage()) turnTo(page);
  }

  return (
    <View style={[styles.box, { width, height }, props.carouselStyle]}>
      <ScrollView
        ref={strip}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        style={styles.strip}
        onScrollBeginDrag={({ nativeEvent }) => {
          isHeld.current = true;
          take(nativeEvent.contentOffset.x);
        }}
        onScrollEndDrag={({ nativeEvent }) => letGo(nativeEvent.contentOffset.x)}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.x;
          // A browser doesn't say that somebody moves the strip.
          if (isOffPage() && !isLed.current && grip.current === undefined) take(page * width);
          move(rest);
        }}
      >
        {[...slides, ...slides, ...slides.slice(0, 1)].map((slide, place) => (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: each slide stands there more than once
            key={place}
            role="button"
            aria-hidden={place !== page}
            tabIndex={place === page ? 0 : -1}
            style={[styles.page, { width, height }]}
            onPress={() => onPress?.(page % count)}
          >
            {slide}
          </Pressable>
        ))}
      </ScrollView>
      <View pointerEvents="none" style={styles.points}>
        {slides.map((_, place) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a point is its place
            key={place}
            style={[
              styles.point,
              props.pointStyle,
              place === page % count && [styles.pointOn, props.pointStyle, props.pointActiveStyle],
            ]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Slides bring their own ground; in both themes they stand on a white one, on which the points can be seen.
  box: { alignItems: 'center', justifyContent: 'flex-end', backgroundColor: '#FFFFFF', overflow: 'hidden' },
  strip: { width: '100%' },
  page: { backgroundColor: '#FFFFFF' },
  points: {
    position: 'absolute',
    bottom: 0,
    width: 100,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  point: { width: 6, height: 6, margin: 2, borderRadius: 6, backgroundColor: '#D9D9D9' },
  pointOn: { backgroundColor: '#000000' },
});
