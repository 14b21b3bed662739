/*
 * Shows a number between a minus and a plus button and keeps the count in its own state. A press
 * goes through `step`, which stores the new value and reports it to the callback of that
 * direction. The owner can't set the count directly, but a changed `defaultValue` restarts it by
 * way of `useUpdates`. `Step` draws either side and leaves out the touchable when the bound is
 * reached or the whole is disabled.
 */
import Minus from 'lucide-react-native/icons/circle-minus';
import Plus from 'lucide-react-native/icons/circle-plus';
import { type ReactElement, type ReactNode, useState } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { Picture } from '../images/Picture';
import { makeStyles, px2dp, useColors } from '../styles';
import { useUpdates } from './useUpdates';

interface StepperProps {
  /** Another one takes the place of what was counted. */
  defaultValue?: number;
  /**
   * Inclusive, like `max`. The bounds stop the buttons; a default outside them is shown as it is.
   */
  min?: number;
  max?: number;
  disabled?: boolean;
  /**
   * Height of the row and also the side of the built-in icons.
   */
  height?: number;
  subEnableImg?: ReactElement;
  subDisabledImg?: ReactElement;
  addEnableImg?: ReactElement;
  addDisabledImg?: ReactElement;
  /** In place of the number. */
  middleContent?: ReactElement;
  /**
   * Without it the number is plain text to a screen reader. It isn't used when `middleContent` is
   * given.
   */
  onTextPress?: (event: GestureResponderEvent) => void;
  subCallback?: (value: number) => void;
  addCallback?: (value: number) => void;
  stepStyle?: StyleProp<ViewStyle>;
  minusStyle?: StyleProp<ViewStyle>;
  plusStyle?: StyleProp<ViewStyle>;
  numStyle?: StyleProp<ViewStyle>;
}

/** Counts by itself, one at a time. Numbers that can be typed have `Quantity`. */
export function Stepper(props: StepperProps) {
  const { min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY, disabled = false, onTextPress } = props;
  const s = useStyles();
  const colors = useColors();
  const height = props.height ?? px2dp(20);
  const [value, setValue] = useState(props.defaultValue ?? 0);
  // Compares with the default before, not with the count: after 5 was raised to 6, another update
  // with 5 keeps the 6. Dropping the default starts again at 0. A redraw from the count itself
  // keeps the same props object, so this doesn't run then.
  useUpdates(props, (before) => {
    if (before.defaultValue !== props.defaultValue) setValue(props.defaultValue ?? 0);
  });
  // With a `max` of 6, a value of 5 may still go up and 6 may not. The infinite defaults never
  // stop a step.
  const canSub = !disabled && value > min;
  const canAdd = !disabled && value < max;
  // Stands in when the owner gives no picture for the current state.
  const face = (icon: typeof Plus, isOn: boolean) => (
    <Picture source={icon} style={{ width: height, height }} color={isOn ? colors.text : colors.off} />
  );
  // The sum is passed on directly, since `value` keeps its old number until the next render.
  function step(by: number, report?: (value: number) => void): void {
    setValue(value + by);
    report?.(value + by);
  }
  return (
    <View role="group" aria-label={t('chosenQuantity')} style={[s.row, { height }, props.stepStyle]}>
      <Step
        label={t('decreaseQuantity')}
        style={props.minusStyle}
        onPress={canSub ? () => step(-1, props.subCallback) : undefined}
      >
        {(canSub ? props.subEnableImg : props.subDisabledImg) ?? face(Minus, canSub)}
      </Step>
      {props.middleContent ?? (
        <Pressable
          role={onTextPress && 'button'}
          disabled={!onTextPress}
          style={[s.number, props.numStyle]}
          onPress={onTextPress}
        >
          <Text style={s.text}>{value}</Text>
        </Pressable>
      )}
      <Step
        label={t('increaseQuantity')}
        style={props.plusStyle}
        onPress={canAdd ? () => step(1, props.addCallback) : undefined}
      >
        {(canAdd ? props.addEnableImg : props.addDisabledImg) ?? face(Plus, canAdd)}
      </Step>
    </View>
  );
}

interface StepProps {
  label: string;
  style: StyleProp<ViewStyle>;
  /** Without it there is nothing to press. */
  onPress?: () => void;
  children: ReactNode;
}

/**
 * A side that can't be used has no button at all, so its label goes as well. `hitSlop` widens the
 * touch area beyond the small icon.
 */
function Step({ label, style, onPress, children }: StepProps) {
  const s = useStyles();
  return (
    <View style={[s.middle, style]}>
      {onPress ? (
        <VexaTouchable aria-label={label} hitSlop={12} onPress={onPress}>
          {children}
        </VexaTouchable>
      ) : (
        children
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  number: { marginHorizontal: 14, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 18, lineHeight: 26, color: c.text },
}));
