import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { pressedLook } from '#/kit/pressedLook';
import { TouchMargin } from '#/kit/TouchMargin';
import { type PressGuardProps, usePressGuard } from './pressGuard';

export type KivTouchableOpacityProps = Omit<PressableProps, 'children' | 'style' | 'onPress'> &
  PressGuardProps & {
    children?: ReactNode;
    style?: StyleProp<ViewStyle>;
    /** How much of it shows under the finger; without it, one step darker. */
    activeOpacity?: number;
    ref?: Ref<View>;
  };

/** What screens press: rows, cards, icons. A burst of presses makes one call. */
export function KivTouchableOpacity({
  children,
  style,
  activeOpacity,
  hitSlop,
  isAsync,
  isNeedTimeOut,
  timeOut,
  onPress,
  ...rest
}: KivTouchableOpacityProps) {
  const press = usePressGuard({ isAsync, isNeedTimeOut, timeOut, onPress } as PressGuardProps);
  const pressedStyle = () => (activeOpacity === undefined ? pressedLook(style) : { opacity: activeOpacity });
  return (
    <Pressable
      role="button"
      hitSlop={hitSlop}
      {...rest}
      onPress={press}
      style={({ pressed }) => [style, pressed && pressedStyle()]}
    >
      <TouchMargin hitSlop={hitSlop} />
      {children}
    </Pressable>
  );
}
