import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { KivToast } from '../dialog/KivToast';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles, useColors } from '../styles';
import { KivInputItem } from './KivInputItem';

interface Props {
  num?: number | string | null;
  min?: number;
  max?: number;
  /** After a press on plus or minus, with the new quantity. */
  onAdd?: (quantity: number) => void;
  onSub?: (quantity: number) => void;
  /** When the field is left, with the quantity that it then holds. */
  onBlur?: (quantity: number) => void;
  /** While a quantity is being typed. */
  onChangeValue?: (quantity: number) => void;
  textType?: 'numeric' | 'number-pad';
  canSub?: boolean;
  /** Says that there is no more to be had. */
  msgText?: string;
  outSideStyle?: StyleProp<ViewStyle>;
  leftViewStyle?: StyleProp<ViewStyle>;
  rightViewStyle?: StyleProp<ViewStyle>;
  numViewStyle?: StyleProp<ViewStyle>;
}

/** Quantity of a product row: minus, a field to type in, plus. */
export function Kiv_Stepper(props: Props) {
  const { num, min = 1, max = 200, onAdd, onSub, onBlur, onChangeValue, textType = 'numeric', canSub = true } = props;
  const s = useStyles();
  const [typed, setTyped] = useState<string>();
  const within = (quantity: number) => Math.min(Math.max(quantity, min), max);
  const quantity = within(Number(typed ?? num) || min);

  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    const tooMany = Number(digits) > max;
    if (tooMany && props.msgText) KivToast.showString(props.msgText);
    setTyped(tooMany ? String(max) : digits);
    if (Number(digits) >= min) onChangeValue?.(within(Number(digits)));
  };
  const leave = () => {
    setTyped(undefined);
    onBlur?.(quantity);
  };
  /** On a device the field keeps the focus while a button is pressed: what was typed has then served. */
  const step = (by: number, report = by > 0 ? onAdd : onSub) => {
    setTyped(undefined);
    report?.(within(quantity + by));
  };

  return (
    <View role="group" aria-label={t('chosenQuantity')} style={[s.box, props.outSideStyle]}>
      <StepButton
        icon={Minus}
        label={t('decreaseQuantity')}
        outside="left"
        disabled={!canSub || quantity <= min}
        style={[s.minus, props.leftViewStyle]}
        onPress={() => step(-1)}
      />
      <View style={[s.number, props.numViewStyle]}>
        <KivInputItem
          last
          type={textType}
          aria-label={t('chosenQuantity')}
          value={typed ?? quantity}
          selectTextOnFocus
          style={s.field}
          inputStyleCss={s.digits}
          onChange={type}
          onBlur={leave}
        />
      </View>
      <StepButton
        icon={Plus}
        label={t('increaseQuantity')}
        outside="right"
        disabled={quantity >= max}
        style={[s.plus, props.rightViewStyle]}
        onPress={() => step(1)}
      />
    </View>
  );
}

interface StepButtonProps {
  icon: PictureSource;
  label: string;
  /** Where its touch area has room to grow. */
  outside: 'left' | 'right';
  disabled: boolean;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

function StepButton({ icon, label, outside, disabled, style, onPress }: StepButtonProps) {
  const colors = useColors();
  return (
    <VexaTouchable
      aria-label={label}
      disabled={disabled}
      hitSlop={{ top: 11, bottom: 11, [outside]: 22 }}
      style={style}
      onPress={onPress}
    >
      <Picture source={icon} size={16} color={disabled ? colors.off : colors.text} />
    </VexaTouchable>
  );
}

const useStyles = makeStyles((c) => {
  const side = { width: 32, height: '100%', alignItems: 'center', justifyContent: 'center' } as const;
  return {
    box: {
      width: 100,
      height: 32,
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderColor: c.outline,
      borderRadius: 4,
      backgroundColor: c.card,
    },
    minus: { ...side, borderRightWidth: 1, borderRightColor: c.outline },
    plus: { ...side, borderLeftWidth: 1, borderLeftColor: c.outline },
    number: { flex: 1, height: '100%', zIndex: 1 },
    field: { minHeight: 0, height: '100%' },
    // As high as a touch area, beyond the box.
    digits: { height: 44, alignSelf: 'center', fontSize: 16, fontWeight: '500', textAlign: 'center', padding: 0 },
  };
});
