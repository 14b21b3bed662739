/*
 * Draws a single-line field with an optional label, clear control, extra content and error icon.
 * Typed text passes through `formatInput` before it reaches `onChange`, and a caller that passes
 * `value` has to hand the result back for the field to show it. The only state kept here is
 * whether the field has the focus, which decides the coloured line and the clear control.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useColorTheme } from '#/kit/theme';
import { errorIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, px2dp, useColors } from '../styles';
import { ClearButton } from './ClearButton';
import { fieldLength, formatInput } from './inputFormat';

/**
 * The tuple does two jobs: its members become part of `InputType`, and `keyboardOf` searches it at
 * run time. A name added here is at once accepted as a type.
 */
const keyboards = [
  'default',
  'email-address',
  'numeric',
  'phone-pad',
  'ascii-capable',
  'numbers-and-punctuation',
  'url',
  'number-pad',
  'name-phone-pad',
  'decimal-pad',
  'twitter',
  'web-search',
] as const satisfies readonly KeyboardTypeOptions[];

type InputType = 'text' | 'bankCard' | 'phone' | 'number' | 'password' | (typeof keyboards)[number];
type Value = string | number | null | undefined;

/**
 * 'number' and 'bankCard' get the numeric keyboard and a listed name gets itself; 'text', 'phone'
 * and 'password' are not in the list and take the fallback, the caller's `keyboardType`.
 */
const keyboardOf = (type: InputType | undefined, fallback: KeyboardTypeOptions) =>
  type === 'number' || type === 'bankCard' ? 'numeric' : (keyboards.find((name) => name === type) ?? fallback);

/**
 * Only null and undefined become an empty text. The number 0 becomes '0', so it is shown and can
 * be cleared.
 */
const fixControlledValue = (value: Value) => (value === undefined || value === null ? '' : String(value));

/**
 * These props are left out of the native ones because they are declared anew below with other
 * signatures, or are not passed through at all.
 */
type Own = 'value' | 'onChange' | 'onChangeText' | 'onFocus' | 'onBlur' | 'style' | 'children';

export interface KivInputItemProps extends Omit<TextInputProps, Own> {
  type?: InputType;
  /** Where it is given at all, the caller keeps the text: what `onChange` hands over comes back here. */
  value?: Value;
  onChange?: (text: string) => void;
  /**
   * Gets the `value` prop as the caller passed it, not the native event; `onBlur` does the same.
   */
  onFocus?: (value: Value) => void;
  onBlur?: (value: Value) => void;
  clear?: boolean;
  clearIcon?: ReactNode;
  /**
   * The clear control does nothing beyond this call, so the caller has to empty its own `value`
   * here.
   */
  clearClick?: () => void;
  /** Something stands at the right already: the clear control keeps no margin. */
  rightItem?: boolean;
  /** The label. */
  children?: ReactNode;
  /** Width of the label in characters, so that the fields of a form stand in one column. */
  labelNumber?: number;
  inputStyleCss?: StyleProp<TextStyle>;
  extra?: ReactNode;
  onExtraClick?: () => void;
  error?: boolean;
  onErrorClick?: () => void;
  last?: boolean;
  placeholderTextColorCss?: string;
  /** Takes the focus, and takes it back after every update. */
  focused?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A field on one line, with a label, a format for phone and card numbers, and a control that empties it. */
export function KivInputItem(props: KivInputItemProps) {
  const {
    type,
    value,
    onChange,
    onFocus,
    onBlur,
    clear,
    clearIcon,
    clearClick,
    rightItem = false,
    children,
    labelNumber,
    inputStyleCss,
    extra,
    onExtraClick,
    error,
    onErrorClick,
    last,
    placeholderTextColorCss = '#C9C9C9',
    focused,
    style,
    maxLength,
    keyboardType = 'default',
    autoFocus,
    ...field
  } = props;
  const s = useStyles();
  const colors = useColors();
  const dark = useColorTheme() === 'dark';
  const input = useRef<TextInput>(null);
  // True while the field has the focus, whether or not there is anything to clear.
  const [clearVisible, setClearVisible] = useState(false);
  // Has no dependency list on purpose: it runs after every render, while `autoFocus` acts only on
  // mounting.
  useEffect(() => {
    if (focused) input.current?.focus();
  });

  // Tests for the key, not the value: `value={undefined}` still makes a controlled, empty field.
  // Without the key the field keeps its own text and may use `defaultValue`, but the clear control
  // stays hidden, as it looks at `value`.
  const text = 'value' in props ? { value: fixControlledValue(value), defaultValue: undefined } : {};
  // Taken from the field's font size, which the label shares through `inputStyleCss`. With
  // `labelNumber` 4 and a size of 16 the label is 4 * 1.05 * 16 = 67.2 wide.
  const characterWidth = StyleSheet.flatten(inputStyleCss)?.fontSize ?? px2dp(16);
  // An error outranks the theme, but a colour in `inputStyleCss` comes later in the array and
  // outranks both.
  const textColor = error ? '#f50' : dark ? colors.text : '#000';
  return (
    <View style={[s.container, last ? s.last : clearVisible && s.active, style]}>
      {children ? (
        <Text
          numberOfLines={1}
          style={[s.text, labelNumber ? { width: labelNumber * 1.05 * characterWidth } : null, inputStyleCss]}
        >
          {children}
        </Text>
      ) : null}
      <TextInput
        underlineColorAndroid="transparent"
        aria-label={typeof children === 'string' ? children : undefined}
        aria-invalid={error}
        {...field}
        {...text}
        ref={input}
        autoFocus={autoFocus || focused}
        maxLength={fieldLength(type, maxLength)}
        keyboardType={keyboardOf(type, keyboardType)}
        secureTextEntry={type === 'password'}
        placeholderTextColor={placeholderTextColorCss}
        style={[s.input, { color: textColor }, inputStyleCss]}
        onChangeText={(typed) => onChange?.(formatInput(typed, type, maxLength))}
        onFocus={() => {
          setClearVisible(true);
          onFocus?.(value);
        }}
        onBlur={() => {
          setClearVisible(false);
          onBlur?.(value);
        }}
      />
      {clear && clearVisible && fixControlledValue(value) !== '' && (
        <ClearButton icon={clearIcon} onPress={clearClick} style={!clearIcon && !rightItem && s.clear} />
      )}
      {extra ? (
        <Pressable role={onExtraClick && 'button'} disabled={!onExtraClick} style={s.extra} onPress={onExtraClick}>
          {typeof extra === 'string' ? <Text style={s.fontSubtitle14}>{extra}</Text> : extra}
        </Pressable>
      ) : null}
      {error && (
        <Pressable role={onErrorClick && 'button'} disabled={!onErrorClick} style={s.extra} onPress={onErrorClick}>
          <Picture source={errorIcon} size={12} color={colors.actionText} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `last` is chosen before `active`, so the last field shows no line even with the focus.
 */
const useStyles = makeStyles((c) => ({
  container: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: c.line,
  },
  active: { borderBottomColor: c.action },
  last: { borderBottomWidth: 0 },
  text: { fontSize: 16, lineHeight: 24, marginRight: 12, color: c.text },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', fontSize: 16 },
  clear: { marginRight: 15 },
  extra: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
