import { isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { VexaRadio } from '#/kit/VexaRadio';
import { Picture, type PictureSource } from '../images/Picture';
import { makeStyles } from '../styles';
import { useUpdates } from './useUpdates';

type Value = string | number;

interface KivRadioButtonProps {
  radioData: ReadonlyArray<{ label: string | ReactElement; value: Value }>;
  /** Read once. */
  radioMode?: 'vertical' | 'horizontal';
  defaultValue?: Value;
  /** What is chosen after each update, as a text; without it, nothing. */
  selected?: string;
  /** Anything but `false` takes no presses. A text that equals the choice also greys the marks. */
  disabled?: Value | false;
  /** The label stands before the mark. */
  reversal?: boolean;
  /** In place of the first and the second half of every row. */
  leftNode?: ReactNode;
  rightNode?: ReactNode;
  radioButtonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  imgButtonStyle?: StyleProp<ViewStyle>;
  /** Without pictures of its own it has the round mark of all choices. */
  checkedImage?: PictureSource;
  checkedDisableImage?: PictureSource;
  normalImage?: PictureSource;
  normalDisableImage?: PictureSource;
  onPress?: () => void;
  onChange?: (value: string) => void;
}

const textOf = (value: Value | false | undefined) => (value || value === 0 ? String(value) : '');

/** One out of a few, in rows or side by side. */
export function KivRadioButton(props: KivRadioButtonProps) {
  const s = useStyles();
  const { width } = useWindowDimensions();
  const [isHorizontal] = useState(props.radioMode === 'horizontal');
  const [chosen, setChosen] = useState<string | undefined>(() => textOf(props.defaultValue));
  const [disabled, setDisabled] = useState<Value | false | undefined>(() => textOf(props.disabled));
  useUpdates(props, () => {
    setChosen(props.selected);
    setDisabled(props.disabled);
  });
  const isOff = textOf(disabled) !== '';
  const isGrey = isOff && disabled === chosen;

  function choose(value: string): void {
    props.onPress?.();
    setChosen(value);
    props.onChange?.(value);
  }
  const markOf = (isChosen: boolean) => {
    const [checked, normal] = isGrey
      ? [props.checkedDisableImage, props.normalDisableImage]
      : [props.checkedImage, props.normalImage];
    const picture = isChosen ? checked : normal;
    return (
      <View style={props.imgButtonStyle}>
        {picture ? <Picture source={picture} size={21} /> : <VexaRadio selected={isChosen} style={isGrey && s.grey} />}
      </View>
    );
  };
  return (
    <View role="radiogroup" style={isHorizontal && s.group}>
      {props.radioData.map(({ label, value }) => {
        const isChosen = String(value) === chosen;
        const mark = markOf(isChosen);
        const name = isValidElement(label) ? (
          <View style={props.textStyle}>{label}</View>
        ) : (
          <Text style={[s.text, props.textStyle]}>{label}</Text>
        );
        return (
          <Pressable
            key={value}
            role="radio"
            aria-checked={isChosen}
            aria-disabled={isOff}
            style={[s.row, isHorizontal ? s.beside : [s.below, { width }], props.radioButtonStyle]}
            onPress={() => !isOff && choose(String(value))}
          >
            {props.leftNode ?? (props.reversal ? name : mark)}
            {props.rightNode ?? (props.reversal ? mark : name)}
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  group: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  beside: { marginRight: 40 },
  below: { height: 50, justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: c.text },
  grey: { opacity: 0.4 },
}));
