import { type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { makeStyles, useColors } from '../styles';
import { ClearButton } from './ClearButton';

export interface KivInputProps extends Omit<TextInputProps, 'style'> {
  /** Offers to empty the field while it has a text and the focus. */
  needClear?: boolean;
  onClear?: () => void;
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** Colour and type act on the text itself, the rest of a style on the row around it. */
const ofText = (style: StyleProp<TextStyle>): TextStyle =>
  Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => /^(color|font|letter|line|text)/.test(name)),
  );

/** A text field with a control that empties it. */
export function KivInput({ needClear, onClear, style, ...field }: KivInputProps) {
  const s = useStyles();
  const colors = useColors();
  const [focused, setFocused] = useState(false);
  return (
    <View style={[s.input, style]}>
      <TextInput
        placeholderTextColor={colors.text2}
        {...field}
        style={[s.field, ofText(style)]}
        onFocus={(event) => {
          setFocused(true);
          field.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          field.onBlur?.(event);
        }}
      />
      {needClear && focused && Boolean(field.value) && field.editable !== false && (
        <ClearButton
          onPress={() => {
            field.onChangeText?.('');
            onClear?.();
          }}
        />
      )}
    </View>
  );
}

interface KivFormInputProps extends Omit<KivInputProps, 'style' | 'onFocus' | 'onBlur'> {
  /** Marks the entry as wrong. */
  inputBorderAlert?: boolean;
  inputBorderColor?: string;
  boxStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onKivFocus?: () => void;
  onKivBlur?: () => void;
}

/** The border of a wrong entry. The last colour given stays while none is given. */
export function useAlertBorder(isWrong = false, color: string | undefined, usual: string): ViewStyle {
  const [given, setGiven] = useState(color);
  if (color && color !== given) setGiven(color);
  return { borderWidth: isWrong ? 1 : 0, borderColor: given ?? usual };
}

/** A field of a form, with a border that marks a wrong entry. */
export function KivFormInput(props: KivFormInputProps) {
  const { inputBorderAlert, inputBorderColor, boxStyle, textStyle, onKivFocus, onKivBlur, ...input } = props;
  const s = useStyles();
  const border = useAlertBorder(inputBorderAlert, inputBorderColor, '#EA4946');
  return (
    <View style={[s.box, boxStyle, border]}>
      <KivInput
        needClear
        aria-invalid={inputBorderAlert}
        {...input}
        style={[s.inner, textStyle]}
        onFocus={() => onKivFocus?.()}
        onBlur={() => onKivBlur?.()}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { width: '100%', flexDirection: 'row', borderRadius: 4 },
  inner: { flex: 8, flexDirection: 'row', borderColor: '#FFFFFF' },
  input: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingHorizontal: 12, fontSize: 16, color: c.text },
}));
