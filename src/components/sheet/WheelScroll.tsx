import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView } from 'react-native';

export interface WheelScrollProps {
  label: string;
  /** One for each row. */
  children: readonly ReactNode[];
  /** The height of a row. */
  step: number;
  /** Above the first row and below the last one. */
  room: number;
  /** The row that it begins with. */
  first: number;
  /** Somebody turns it. */
  onGrip: () => void;
  onScroll: (offset: number) => void;
  onRest: (offset: number) => void;
  ref?: Ref<WheelScrollHandle>;
}

export interface WheelScrollHandle {
  scrollTo(offset: number): void;
}

/** A finger that lets go no faster than this leaves the rows where they are. */
const STILL = 0.05;

/** Rows that come to rest in the middle of their window. */
export function WheelScroll({ label, children, step, room, first, ref, ...props }: WheelScrollProps) {
  const view = useRef<ScrollView>(null);
  // Another value would make it jump.
  const [start] = useState({ x: 0, y: first * step });
  useImperativeHandle(ref, () => ({ scrollTo: (y) => view.current?.scrollTo({ y, animated: true }) }));
  return (
    <ScrollView
      ref={view}
      aria-label={label}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      snapToInterval={step}
      decelerationRate="fast"
      scrollEventThrottle={16}
      contentOffset={start}
      contentContainerStyle={{ paddingVertical: room }}
      onScrollBeginDrag={props.onGrip}
      onScroll={({ nativeEvent }) => props.onScroll(nativeEvent.contentOffset.y)}
      onScrollEndDrag={({ nativeEvent: { contentOffset, velocity } }) => {
        if (Math.abs(velocity?.y ?? 0) <= STILL) props.onRest(contentOffset.y);
      }}
      onMomentumScrollEnd={({ nativeEvent }) => props.onRest(nativeEvent.contentOffset.y)}
    >
      {children}
    </ScrollView>
  );
}
