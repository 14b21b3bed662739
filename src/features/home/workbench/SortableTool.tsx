import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { curve, isMotionReduced } from '#/components/common/motion';
import { Picture } from '#/components/common/Picture';
import { makeStyles, px2dp } from '#/components/common/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { useSteady } from '#/shell/useSteady';
import { menuPictureOf } from '../newHome/menus/MenuTile';
import { ToolBadge } from './ToolBadge';

export const PER_ROW = 5;
/** A finger that moves less than this presses. */
const SLOP = 6;

const steps: Readonly<Partial<Record<string, number>>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -PER_ROW,
  ArrowDown: PER_ROW,
};

/** From one row to the next: names keep clear of the badges below them. */
export const rowHeight = (side: number): number => side + px2dp(12);

const cornerOf = (place: number, side: number) => ({
  x: (place % PER_ROW) * side,
  y: Math.floor(place / PER_ROW) * rowHeight(side),
});

/** The place whose tile lies under most of one whose corner is here. */
function placeAt(x: number, y: number, side: number): number {
  const column = Math.max(0, Math.min(PER_ROW - 1, Math.round(x / side)));
  return Math.max(0, Math.round(y / rowHeight(side))) * PER_ROW + column;
}

interface Props {
  menu: MenuItem;
  place: number;
  side: number;
  isEditing: boolean;
  onPress: (menu: MenuItem) => void;
  /** Asks for another place. */
  onMove: (place: number) => void;
  onDrag: (isDragging: boolean) => void;
}

/** A tool that slides to its place, or follows the finger. */
export function SortableTool({ menu, place, side, isEditing, onPress, onMove, onDrag }: Props) {
  const s = useStyles();
  const [isHeld, setHeld] = useState(false);
  const [corner] = useState(() => new Animated.ValueXY(cornerOf(place, side)));
  const start = useRef({ x: 0, y: 0 });

  useEffect(() => {
    if (isHeld) return;
    const duration = isMotionReduced() ? 0 : 180;
    const slide = Animated.timing(corner, {
      toValue: cornerOf(place, side),
      duration,
      easing: curve,
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [corner, place, side, isHeld]);

  const begins = useSteady((dx: number, dy: number) => isEditing && Math.hypot(dx, dy) > SLOP);
  const hold = useSteady((held: boolean) => {
    if (held) start.current = cornerOf(place, side);
    setHeld(held);
    onDrag(held);
  });
  const follow = useSteady((dx: number, dy: number) => {
    const x = start.current.x + dx;
    const y = start.current.y + dy;
    corner.setValue({ x, y });
    onMove(placeAt(x, y, side));
  });
  const [pan] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => begins(dx, dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => hold(true),
      onPanResponderMove: (_, { dx, dy }) => follow(dx, dy),
      onPanResponderRelease: () => hold(false),
      onPanResponderTerminate: () => hold(false),
    }),
  );

  const button = useRef<View>(null);
  /** A browser takes the focus from what changes its place in the page. */
  const keepsFocus = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is what takes it
  useLayoutEffect(() => {
    if (keepsFocus.current) button.current?.focus();
    keepsFocus.current = false;
  }, [place]);
  const keys = {
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      const step = steps[event.key];
      if (!step || !isEditing) return;
      event.preventDefault();
      keepsFocus.current = true;
      onMove(place + step);
    },
  };

  return (
    <Animated.View
      {...pan.panHandlers}
      {...keys}
      style={[
        s.place,
        { width: side, height: side, left: corner.x, top: corner.y },
        isEditing && draggable,
        isHeld && s.held,
      ]}
    >
      {/* The end of a drag is no press. */}
      <View pointerEvents={isHeld ? 'none' : 'auto'} style={s.flex1}>
        <KivTouchableOpacity ref={button} style={s.tool} onPress={() => onPress(menu)}>
          <View style={[s.content, menu.hasAuth !== true && s.lost]}>
            <Picture source={menuPictureOf(menu)} size={40} />
            <Text numberOfLines={1} style={s.name}>
              {getLocalizedDisplayName(menu.powerName, menu.moduleNameKey)}
            </Text>
          </View>
          {isEditing && <ToolBadge type="remove" />}
        </KivTouchableOpacity>
      </View>
    </Animated.View>
  );
}

/** Keeps a browser from scrolling the page instead. */
const draggable = { touchAction: 'none' } as ViewStyle;

const useStyles = makeStyles((c) => ({
  place: { position: 'absolute', userSelect: 'none' },
  held: { zIndex: 1, opacity: 0.9 },
  tool: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { width: '100%', alignItems: 'center', gap: 8 },
  lost: { opacity: 0.4 },
  name: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.text },
}));
