/*
 * Draws one frame that a finger moves or resizes within the picture. A gesture runs through three
 * steps: the start is noted, each move is worked out from that start and written to animated
 * values, and the end hands the result to the opener. The current numbers live in a mutable object
 * beside React's state, which changes only when a gesture starts or ends.
 */
import { useState } from 'react';
import { Animated, PanResponder, type PanResponderCallbacks, StyleSheet, Text, View } from 'react-native';
import { useSteady } from '#/shell/useSteady';
import type { FrameKey, Size } from './frames';

const MIN_WIDTH = 10;
const MIN_HEIGHT = 10;
const HANDLE = 20;
/** A finger needs more room than the handle shows. */
const TOUCH = 44;

interface Position {
  x: number;
  y: number;
}
export interface FrameChange {
  position: Position;
  size: Size;
}

interface Props {
  frameKey: FrameKey;
  title: string;
  currentPosition: Position;
  currentSize: Size;
  /** The picture, which the frame never leaves. */
  imageLayout: Size;
  /** At the end of a gesture ... */
  onFrameChange: (key: FrameKey, change: FrameChange) => void;
  /** ... and at its start. */
  onFrameActive: (key: FrameKey) => void;
  /** Lies above the others. */
  isActive?: boolean;
  editable?: boolean;
}

/**
 * The lower limit is applied last and so wins if the limits cross: a frame wider than the picture
 * has a negative `most` and stays at 0.
 */
const within = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value));

/** A frame that is dragged by its body and resized by its corner. While it moves, nothing is drawn anew. */
export function AdjustableFrame({
  frameKey,
  title,
  currentPosition,
  currentSize,
  imageLayout,
  onFrameChange,
  onFrameActive,
  isActive = false,
  editable = true,
}: Props) {
  const [gesture, setGesture] = useState<'drag' | 'resize'>();
  // Filled once, when the frame is mounted. Later changes of currentPosition or currentSize don't
  // reach it, so the parent has to give the frame a new key to place it anew.
  const [live] = useState(() => ({
    ...currentPosition,
    ...currentSize,
    start: { ...currentPosition, ...currentSize },
  }));
  const [view] = useState(() => ({
    left: new Animated.Value(live.x),
    top: new Animated.Value(live.y),
    width: new Animated.Value(live.width),
    height: new Animated.Value(live.height),
  }));

  // Notes the start because a gesture's dx and dy count from where the finger went down, not from
  // the last move. Adding them to the current place would count the way several times.
  const begin = useSteady((kind: 'drag' | 'resize') => {
    const { x, y, width, height } = live;
    live.start = { x, y, width, height };
    setGesture(kind);
    onFrameActive(frameKey);
  });
  const drag = useSteady((dx: number, dy: number) => {
    // In a picture 300 wide, a frame 100 wide that starts at 150 and is dragged by 80 would come
    // to 230; it stops at 200.
    live.x = within(live.start.x + dx, 0, imageLayout.width - live.width);
    live.y = within(live.start.y + dy, 0, imageLayout.height - live.height);
    view.left.setValue(live.x);
    view.top.setValue(live.y);
  });
  const resize = useSteady((dx: number, dy: number) => {
    // The upper left corner stays put, so the frame can grow only by the room to its right: at x =
    // 200 in a picture 300 wide, to 100 at most.
    live.width = within(live.start.width + dx, MIN_WIDTH, imageLayout.width - live.x);
    live.height = within(live.start.height + dy, MIN_HEIGHT, imageLayout.height - live.y);
    view.width.setValue(live.width);
    view.height.setValue(live.height);
  });
  // Serves release and termination alike, so a gesture that the system breaks off is reported too,
  // with the place reached by then.
  const end = useSteady(() => {
    setGesture(undefined);
    const { x, y, width, height } = live;
    onFrameChange(frameKey, { position: { x, y }, size: { width, height } });
  });
  // Asked through a function because the responders below are created once and would keep the
  // `gesture` of the first render.
  const isResizing = useSteady(() => gesture === 'resize');

  const [pans] = useState(() => {
    const common: PanResponderCallbacks = {
      // Refuses to hand the gesture to another view that asks for it, such as a list that scrolls.
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    };
    return {
      body: PanResponder.create({
        ...common,
        // A second finger on the body must not start a drag during a resize, as both would write
        // to the same `live.start`.
        onStartShouldSetPanResponder: () => !isResizing(),
        onPanResponderGrant: () => begin('drag'),
        onPanResponderMove: (_, { dx, dy }) => drag(dx, dy),
      }),
      handle: PanResponder.create({
        ...common,
        // The handle lies inside the body and is asked first, so a touch on it resizes and doesn't
        // drag.
        onStartShouldSetPanResponder: () => true,
        onPanResponderGrant: () => begin('resize'),
        onPanResponderMove: (_, { dx, dy }) => resize(dx, dy),
      }),
    };
  });

  return (
    <Animated.View
      testID={`frame-${frameKey}`}
      pointerEvents={editable ? 'auto' : 'none'}
      style={[styles.frame, gesture && styles.highlighted, isActive && styles.active, view]}
      {...(editable && pans.body.panHandlers)}
    >
      <View pointerEvents="none" style={styles.titlePlace}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
      {editable && (
        <View testID={`handle-${frameKey}`} style={styles.touch} {...pans.handle.panHandlers}>
          <View style={styles.handle} />
        </View>
      )}
    </Animated.View>
  );
}

const ORANGE = '#FF6B35';

const styles = StyleSheet.create({
  frame: { position: 'absolute', borderWidth: 2, borderStyle: 'dashed', borderColor: '#FFFFFF', userSelect: 'none' },
  highlighted: { borderWidth: 3, borderColor: ORANGE },
  active: { zIndex: 1 },
  titlePlace: { position: 'absolute', top: -35, left: -20, right: -20, alignItems: 'center' },
  title: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    fontSize: 12,
    fontWeight: 'bold',
    color: '#FFFFFF',
  },
  touch: {
    position: 'absolute',
    right: -TOUCH / 2,
    bottom: -TOUCH / 2,
    width: TOUCH,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  handle: {
    width: HANDLE,
    height: HANDLE,
    borderWidth: 2,
    borderRadius: HANDLE / 2,
    borderColor: '#FFFFFF',
    backgroundColor: ORANGE,
  },
});
