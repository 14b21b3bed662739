import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView } from 'react-native';
import type { HeadedScrollViewProps } from './HeadedScrollView';
import { type Pull, pullByHand } from './pullByHand.web';

type ScrollTo = { y?: number; animated?: boolean };

/** The browser's form: the head lies outside the scroll area, so that neither wheel nor fling shows it by accident. */
export function HeadedScrollView({
  head,
  ref,
  contentContainerStyle,
  onScroll,
  onScrollBeginDrag,
  onScrollEndDrag,
  onMomentumScrollBegin,
  onMomentumScrollEnd,
  ...rest
}: HeadedScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const pull = useRef<Pull>(undefined);
  const handlers = { onScroll, onScrollBeginDrag, onScrollEndDrag, onMomentumScrollBegin, onMomentumScrollEnd };
  const tell = useEffectEvent((what: keyof typeof handlers) =>
    handlers[what]?.({ nativeEvent: pull.current?.measure() } as NativeSyntheticEvent<NativeScrollEvent>),
  );
  useLayoutEffect(() => {
    const scroll = view.current as ScrollView;
    const area = scroll.getScrollableNode() as HTMLElement;
    const own = pullByHand(area, scroll.getInnerViewNode() as HTMLElement, head, (what) => tell(what));
    pull.current = own;
    const scrolled = () => tell('onScroll');
    area.addEventListener('scroll', scrolled);
    scroll.scrollTo = (target?: number | ScrollTo, _x?: number, animated?: boolean) =>
      typeof target === 'number'
        ? own.scrollTo(target, animated !== false)
        : own.scrollTo(target?.y ?? 0, target?.animated !== false);
    return () => {
      area.removeEventListener('scroll', scrolled);
      own.stop();
    };
  }, [head]);
  useImperativeHandle(ref, () => view.current as ScrollView, []);
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      {...rest}
      ref={view}
      contentContainerStyle={[{ marginTop: -head }, contentContainerStyle]}
    />
  );
}
