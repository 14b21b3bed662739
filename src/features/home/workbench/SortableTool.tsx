/*
 * Draws one tool at an absolute position and lets a drag or the arrow keys ask for another place.
 * The order itself belongs to the parent: onMove reports the wanted place, and the new `place`
 * comes back as a property. A tile that isn't held then slides there, while the held one stays
 * under the finger and slides home on release. `corner` is the animated position that both ways
 * share.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, PanResponder, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { MenuName } from '#/components/list/GridView';
import { curve, isMotionReduced } from '#/components/motion';
import { makeStyles } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { useSteady } from '#/shell/useSteady';
import { menuPictureOf } from '../newHome/menus/MenuTile';
import { ToolBadge } from './ToolBadge';

/** A finger that moves less than this presses. */
const SLOP = 6;

/** Where tools stand. */
interface ToolGrid {
  columns: number;
  /** The width of a tile. */
  side: number;
  /** From one row to the next. */
  rowHeight: number;
}

/**
 * In five columns ArrowDown is 5 and ArrowLeft is -1; other keys give undefined and keep their
 * usual effect.
 */
const stepOf = (key: string, { columns }: ToolGrid): number | undefined =>
  ({ ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns })[key];

/**
 * With 5 columns, a side of 70 and rows of 82, place 7 is column 2 of row 1, so its corner is at x
 * 140, y 82.
 */
const cornerOf = (place: number, { columns, side, rowHeight }: ToolGrid) => ({
  x: (place % columns) * side,
  y: Math.floor(place / columns) * rowHeight,
});

/** The place whose tile lies under most of one whose corner is here. */
function placeAt(x: number, y: number, { columns, side, rowHeight }: ToolGrid): number {
  // The column is kept within the row, or a drag past the right edge would land in the next row.
  // The row has no upper limit here; SortableTools cuts the place to the last tool. In the same
  // grid, x 170 and y 130 round to column 2 and row 2, place 12.
  const column = Math.max(0, Math.min(columns - 1, Math.round(x / side)));
  return Math.max(0, Math.round(y / rowHeight)) * columns + column;
}

interface Props {
  menu: MenuItem;
  place: number;
  grid: ToolGrid;
  isEditing: boolean;
  onPress: (menu: MenuItem) => void;
  /** Asks for another place. */
  onMove: (place: number) => void;
  onDrag: (isDragging: boolean) => void;
}

/** A tool that slides to its place, or follows the finger. */
export function SortableTool({ menu, place, grid, isEditing, onPress, onMove, onDrag }: Props) {
  const s = useStyles();
  const [isHeld, setHeld] = useState(false);
  // Made once, at the tool's first place, so nothing slides in when the tools appear.
  const [corner] = useState(() => new Animated.ValueXY(cornerOf(place, grid)));
  const start = useRef({ x: 0, y: 0 });

  useEffect(() => {
    // While held, the finger sets the corner, and a slide to each new place would pull against it.
    // Letting go changes isHeld, which runs this again and brings the tile to its place.
    if (isHeld) return;
    const duration = isMotionReduced() ? 0 : 180;
    // The native driver can't animate left and top, so this runs without it.
    const slide = Animated.timing(corner, {
      toValue: cornerOf(place, grid),
      duration,
      easing: curve,
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [corner, place, grid, isHeld]);

  // The pan responder below is made once and keeps the functions it was given first, so these have
  // to see the current properties through useSteady.
  const begins = useSteady((dx: number, dy: number) => isEditing && Math.hypot(dx, dy) > SLOP);
  const hold = useSteady((held: boolean) => {
    // dx and dy count from where the touch began, so the start stays fixed even as `place` changes
    // during the drag.
    if (held) start.current = cornerOf(place, grid);
    setHeld(held);
    onDrag(held);
  });
  const follow = useSteady((dx: number, dy: number) => {
    const x = start.current.x + dx;
    const y = start.current.y + dy;
    corner.setValue({ x, y });
    onMove(placeAt(x, y, grid));
  });
  const [pan] = useState(() =>
    PanResponder.create({
      // Capturing takes the gesture from the button inside once the finger has passed SLOP; up to
      // then it can still become a press.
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
    // Set by the arrow keys alone, so that other tools which change place don't draw the focus to
    // themselves.
    if (keepsFocus.current) button.current?.focus();
    keepsFocus.current = false;
  }, [place]);
  const keys = {
    onKeyDown(event: { key: string; preventDefault: () => void }) {
      const step = stepOf(event.key, grid);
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
        { width: grid.side, height: grid.rowHeight, left: corner.x, top: corner.y },
        isEditing && draggable,
        isHeld && s.held,
      ]}
    >
      {/* The end of a drag is no press. */}
      <View pointerEvents={isHeld ? 'none' : 'auto'} style={s.flex1}>
        <KivTouchableOpacity ref={button} style={s.tool} onPress={() => onPress(menu)}>
          <View style={[s.content, menu.hasAuth !== true && s.lost]}>
            <Picture source={menuPictureOf(menu)} size={40} />
            <MenuName name={getLocalizedDisplayName(menu.powerName, menu.moduleNameKey)} />
          </View>
          {isEditing && <ToolBadge type="remove" />}
        </KivTouchableOpacity>
      </View>
    </Animated.View>
  );
}

/** Keeps a browser from scrolling the page instead. */
const draggable = { touchAction: 'none' } as ViewStyle;

const useStyles = makeStyles(() => ({
  place: { position: 'absolute', userSelect: 'none' },
  held: { zIndex: 1, opacity: 0.9 },
  tool: { flex: 1, alignItems: 'center' },
  content: { width: '100%', alignItems: 'center', gap: 8 },
  lost: { opacity: 0.4 },
}));
