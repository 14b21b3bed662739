import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { pressedLook } from './pressedLook';
import { TouchMargin } from './TouchMargin';

export interface VexaTouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  /** The outer box. */
  style?: StyleProp<ViewStyle>;
  /** The box around the children; without it they stand in the outer box. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A pressable container that answers the finger. */
export function VexaTouchable({ children, style, contentContainerStyle, hitSlop, ...rest }: VexaTouchableProps) {
  return (
    <Pressable
      role="button"
      hitSlop={hitSlop}
      {...rest}
      style={({ pressed }) => [style, pressed && !contentContainerStyle && pressedLook(style)]}
    >
      {({ pressed }) => (
        <>
          <TouchMargin hitSlop={hitSlop} />
          {contentContainerStyle ? (
            <View style={[contentContainerStyle, pressed && pressedLook(contentContainerStyle)]}>{children}</View>
          ) : (
            children
          )}
        </>
      )}
    </Pressable>
  );
}
