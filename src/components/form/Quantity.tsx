import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, type TextInputProps, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTextInput } from '#/kit/VexaTextInput';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';

export interface QuantityHandle {
  /** What counts once the field is left. */
  shown: () => number;
}

interface Props extends Omit<TextInputProps, 'value' | 'defaultValue' | 'onChangeText' | 'style'> {
  /** The quantity that counts. */
  defaultValue?: number | string;
  minValue?: number;
  /** Without it there is no upper bound. */
  maxValue?: number;
  step?: number;
  /** The field can't be typed in. */
  disabled?: boolean;
  plusDisabled?: boolean;
  /** Plus was pressed though there is no more to be had. */
  plusFull?: () => void;
  /** Gets the quantity once the field is left, and after each press on a button. */
  onChangeText?: (quantity: number) => void;
  /** 30 high in place of 24. */
  size?: boolean;
  boxWidth?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<QuantityHandle>;
}

/** A whole number between bounds: minus, a field and plus. What is typed counts once the field is left. */
export function Quantity({
  defaultValue = 0,
  minValue = 0,
  maxValue = Number.POSITIVE_INFINITY,
  step = 1,
  disabled = false,
  plusDisabled = false,
  plusFull,
  onChangeText,
  size,
  boxWidth,
  style,
  ref,
  ...field
}: Props) {
  const s = useStyles();
  const [typed, setTyped] = useState<string>();
  const quantity = typed === undefined ? Number(defaultValue) : Number(typed);
  const within = (next: number) => Math.max(minValue, Math.min(next, maxValue));
  useImperativeHandle(ref, () => ({ shown: () => (typed === undefined ? quantity : within(quantity)) }));

  /** The bounds hold once the quantity counts. */
  function settle(next: number): void {
    setTyped(undefined);
    onChangeText?.(within(next));
  }
  const isFull = plusDisabled || quantity >= maxValue;
  const isEmpty = quantity <= minValue && typed === undefined;
  const height = size ? s.large : s.small;
  return (
    <View role="group" aria-label={t('chosenQuantity')} style={[s.box, style]}>
      {!(isEmpty && minValue === 0) && (
        <>
          <Button
            icon={Minus}
            label={t('decreaseQuantity')}
            isOff={quantity <= minValue}
            style={height}
            onPress={() => quantity > minValue && settle(quantity - step)}
          />
          <View style={[s.field, height, boxWidth]}>
            <VexaTextInput
              keyboardType="numeric"
              aria-label={t('chosenQuantity')}
              {...field}
              editable={!disabled}
              selectTextOnFocus
              value={typed ?? String(quantity)}
              style={s.digits}
              onChangeText={(text) => setTyped(text.replace(/\D/g, '').replace(/^0+/, ''))}
              onBlur={() => typed !== undefined && settle(quantity)}
            />
          </View>
        </>
      )}
      <Button
        icon={Plus}
        label={t('increaseQuantity')}
        isOff={isFull}
        style={height}
        onPress={() => (isFull ? plusFull?.() : settle(quantity + step))}
      />
    </View>
  );
}

interface ButtonProps {
  icon: PictureSource;
  label: string;
  /** It answers all the same, as to say why. */
  isOff: boolean;
  style: ViewStyle;
  onPress: () => void;
}

function Button({ icon, label, isOff, style, onPress }: ButtonProps) {
  const s = useStyles();
  const { text } = useColors();
  return (
    <VexaTouchable
      role="button"
      aria-label={label}
      aria-disabled={isOff}
      hitSlop={10}
      style={[s.button, style, isOff && s.off]}
      onPress={onPress}
    >
      <Picture source={icon} size={16} color={text} />
    </VexaTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  box: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  small: { height: 24, minWidth: 24 },
  large: { height: 30, minWidth: 30 },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  off: { opacity: 0.5 },
  field: { width: 48, borderRadius: 4, justifyContent: 'center', backgroundColor: c.field },
  // As high as a touch area, beyond the box.
  digits: {
    height: 44,
    padding: 0,
    fontSize: 16,
    fontWeight: '500',
    textAlign: 'center',
    color: c.text,
    outlineWidth: 0,
  },
}));
