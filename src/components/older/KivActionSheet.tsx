/*
 * Keeps a sheet mounted at the foot of its parent and moves it by one animated value, `position`,
 * multiplied by the measured height. The first `position` comes from `defaultVisible`; later
 * updates of the owner run `slide`, with `visibleChange` choosing the direction. The buttons call
 * the owner back and move nothing, so the sheet leaves only when the owner updates it.
 */
import { type ReactNode, useState } from 'react';
import {
  Animated,
  Easing,
  type EasingFunction,
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { t } from '#/i18n/i18n';
import { makeStyles } from '../styles';
import { useUpdates } from './useUpdates';

interface KivActionSheetProps {
  /**
   * Read once, for the first drawing. An update without `visibleChange` slides the sheet out even
   * if this is true.
   */
  defaultVisible?: boolean;
  /** Counts with every later update: only `true` keeps the sheet in. */
  visibleChange?: boolean;
  /** In ms; like the curve, read once. */
  slideInDuration?: number;
  slideOutDuration?: number;
  slideEasing?: EasingFunction;
  cancelText?: string;
  confirmText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  confirmStyle?: StyleProp<TextStyle>;
  cancelCallback?: () => void;
  confirmCallback?: () => void;
  /** In place of the two buttons. */
  buttonView?: ReactNode;
  /**
   * For the row of the two buttons; without effect where `buttonView` takes its place.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  contentView?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /**
   * Can replace the width and the look of the sheet, but not `transform`, which comes after it.
   */
  cStyle?: StyleProp<ViewStyle>;
}

/** A sheet that slides over the foot of its parent. Its owner shows and hides it; the buttons only report. @public */
export function KivActionSheet(props: KivActionSheetProps) {
  const s = useStyles();
  const window = useWindowDimensions();
  // Until the sheet is measured the window's height counts, so a hidden sheet starts a whole
  // window height below its place.
  const [height, setHeight] = useState(window.height);
  const [{ position, ...slides }] = useState(() => ({
    /** 0: shown, 1: just below the edge. */
    position: new Animated.Value(props.defaultVisible ? 0 : 1),
    in: props.slideInDuration ?? 200,
    out: props.slideOutDuration ?? 160,
    easing: props.slideEasing ?? Easing.linear,
  }));
  function slide(isShown: boolean): void {
    const [toValue, duration] = isShown ? [0, slides.in] : [1, slides.out];
    // The native driver can animate a transform but not a layout height, hence the factor. At a
    // height of 304, the 44 of the buttons plus the 260 of the content, a `position` of 0.5 moves
    // the sheet down by 152.
    Animated.timing(position, { toValue, duration, easing: slides.easing, useNativeDriver: true }).start();
  }
  useUpdates(props, () => slide(props.visibleChange === true));

  return (
    <Animated.View
      style={[
        s.sheet,
        { width: window.width },
        props.cStyle,
        { transform: [{ translateY: Animated.multiply(position, height) }] },
      ]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {props.buttonView ?? (
        <View style={[s.buttons, props.buttonStyle]}>
          <SheetButton
            text={props.cancelText ?? t('cancel')}
            style={props.cancelStyle}
            onPress={props.cancelCallback}
          />
          <SheetButton
            text={props.confirmText ?? t('confirm')}
            style={props.confirmStyle}
            onPress={props.confirmCallback}
          />
        </View>
      )}
      <View style={[s.content, props.contentStyle]}>{props.contentView}</View>
    </Animated.View>
  );
}

/**
 * The press event is dropped, so the callbacks get no argument.
 */
function SheetButton({ text, style, onPress }: { text: string; style?: StyleProp<TextStyle>; onPress?: () => void }) {
  const s = useStyles();
  return (
    <Pressable role="button" style={s.button} onPress={() => onPress?.()}>
      <Text style={[s.words, style]}>{text}</Text>
    </Pressable>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1, backgroundColor: c.card },
  buttons: {
    height: 44,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 14,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  button: { minWidth: 44, justifyContent: 'center' },
  words: { fontSize: 14, lineHeight: 20, color: c.text },
  content: { height: 260, flexDirection: 'row' },
}));
