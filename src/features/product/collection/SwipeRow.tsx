/*
 * Slides a row's front layer to the left to uncover buttons, led by a finger or by the owner's
 * `isOpen`. A drag writes `shift` directly; letting go calls `settle`, which animates to one of
 * two resting places, and the owner is told if the state changed. The owner's new `isOpen` comes
 * back through `follow`. `place` is where the row rests, `shift` where it is drawn, and `isMoved`
 * keeps the buttons mounted until the row is back.
 */
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { curve, isMotionReduced } from '#/components/motion';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';

const WIDTH = 76;
/** A finger that moves less than this presses. */
const SLOP = 8;

/**
 * The label is also the React key, so two actions of one row must not share it.
 */
interface SwipeAction {
  label: string;
  isGrave?: boolean;
  onPress: () => void;
}

interface Props {
  isOpen: boolean;
  /** Shows that there is more to do. */
  hasDots?: boolean;
  actions: readonly SwipeAction[];
  onOpen: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** A row that is swiped aside to show buttons; its dots do the same. */
export function SwipeRow({ isOpen, hasDots = true, actions, onOpen, onClose, children }: Props) {
  const s = useStyles();
  const colors = useColors();
  const room = px2dp(WIDTH) * actions.length;
  const [shift] = useState(() => new Animated.Value(0));
  /** Out of its place, or on its way: a press on what it shows is none. */
  const [isMoved, setMoved] = useState(false);
  // The resting shift, 0 or `-room`, to which a drag adds its distance.
  const place = useRef(0);

  // An animation that is cut short reports `finished` as false and leaves `isMoved` alone, so the
  // buttons stay mounted when a new movement takes over.
  const settle = useSteady((open: boolean) => {
    place.current = open ? -room : 0;
    const duration = isMotionReduced() ? 0 : 180;
    const end = { toValue: place.current, duration, easing: curve, useNativeDriver: false };
    Animated.timing(shift, end).start(({ finished }) => finished && setMoved(open));
  });
  // A closed row that already rests at 0 has nothing to do, which spares it an animation on
  // mounting.
  const follow = useEffectEvent(() => {
    if (!isOpen && place.current === 0) return;
    setMoved(true);
    settle(isOpen);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another row may have taken its turn
  useEffect(() => follow(), [isOpen]);

  // Leaves vertical scrolling alone: 9 across and 4 down is a swipe, 9 across and 5 down is not.
  const isSwipe = useSteady((across: number, down: number) => {
    return Math.abs(across) > SLOP && Math.abs(across) > 2 * Math.abs(down);
  });
  const drag = useSteady((across: number) => shift.setValue(Math.max(-room, Math.min(0, place.current + across))));
  // Opens past half the room or, from closed, past half of one button. If `px2dp` left 76 as it
  // is, two actions would give a room of 152: a closed row opens at -40, while an open one pulled
  // back by 80 stands at -72, short of -76, and closes.
  const release = useSteady((across: number) => {
    const opens = place.current + across < -room / 2 || (!isOpen && across < -px2dp(WIDTH) / 2);
    settle(opens);
    if (opens !== isOpen) (opens ? onOpen : onClose)();
  });
  // Made once, so the handlers hold the functions of the first render; plain closures here would
  // go on seeing the first `isOpen` and `actions`.
  const [pan] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => isSwipe(dx, dy),
      // A list around the row may not take over a swipe that has begun.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setMoved(true),
      onPanResponderMove: (_, { dx }) => drag(dx),
      onPanResponderRelease: (_, { dx }) => release(dx),
      // If the gesture is taken away all the same, the row still settles instead of stopping
      // halfway.
      onPanResponderTerminate: (_, { dx }) => release(dx),
    }),
  );

  return (
    <View style={s.row} {...pan.panHandlers}>
      {isMoved && (
        <View style={s.actions}>
          {actions.map(({ label, isGrave, onPress }) => (
            <KivTouchableOpacity
              key={label}
              timeOut={500}
              style={[s.action, isGrave && s.grave]}
              onPress={() => {
                onClose();
                onPress();
              }}
            >
              <Text numberOfLines={2} style={[s.label, isGrave && s.graveLabel]}>
                {label}
              </Text>
            </KivTouchableOpacity>
          ))}
        </View>
      )}
      <Animated.View style={[s.front, { transform: [{ translateX: shift }] }]}>
        <View pointerEvents={isMoved ? 'none' : 'auto'} style={s.grow}>
          {children}
        </View>
        {isOpen && <Pressable aria-label={t('close')} style={StyleSheet.absoluteFill} onPress={onClose} />}
        {hasDots && !isOpen && (
          <KivTouchableOpacity aria-label={t('moreActions')} isNeedTimeOut={false} style={s.more} onPress={onOpen}>
            <Picture source={Ellipsis} size={20} color={colors.text2} />
          </KivTouchableOpacity>
        )}
      </Animated.View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  // As high as the row beside it.
  grow: { flexGrow: 1 },
  row: { flexGrow: 1, overflow: 'hidden', userSelect: 'none' },
  front: { flexGrow: 1, backgroundColor: c.card },
  actions: { position: 'absolute', top: 0, bottom: 0, right: 0, flexDirection: 'row' },
  action: {
    width: WIDTH,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: 1,
    borderLeftColor: c.card,
    backgroundColor: c.field,
  },
  grave: { backgroundColor: c.action },
  label: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text },
  graveLabel: { color: c.onAction },
  more: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
