/*
 * Draws a title in a box in two forms: a `Pressable` that dims while held or, when disabled, a
 * plain `View` that takes no press. Both share the text and the box style, so they look alike
 * unless the caller styles them apart.
 */
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { makeStyles } from '../styles';

interface KivButtonProps extends Omit<PressableProps, 'children' | 'style' | 'disabled' | 'onPress'> {
  title?: string;
  btnStyle?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress?: () => void;
}

/** The plain button of older dialogs: every press counts. Screens take the one with the guard, `../button/KivButton`. */
export function KivButton({ title, btnStyle, txtStyle, disabled = false, onPress, ...rest }: KivButtonProps) {
  const s = useStyles();
  const text = <Text style={[s.text, txtStyle]}>{title}</Text>;
  if (disabled) {
    return (
      <View role="button" aria-disabled style={[s.box, btnStyle]}>
        {text}
      </View>
    );
  }
  // `rest` comes before `style` and `onPress`, so it can replace the role but not the dimming or
  // the press handler.
  return (
    <Pressable
      role="button"
      {...rest}
      style={({ pressed }) => [s.box, btnStyle, pressed && s.pressed]}
      onPress={() => onPress?.()}
    >
      {text}
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    backgroundColor: c.action,
  },
  pressed: { opacity: 0.2 },
  text: { color: c.onAction },
}));
