/*
 * Takes a payment password through a nearly invisible text field that lies over six drawn cells.
 * What is typed passes through `change`, which refuses unfit text, keeps the rest in `value` and
 * hands over a full password. The cells show only how many digits `value` has. It is emptied by a
 * focus on the field or by the owner through the ref, and a full password stays in place until
 * then.
 */
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import X from 'lucide-react-native/icons/x';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { VexaDevice } from '../device';
import { BG_DARK_2, CT_DARK_1, CT_DARK_2, CT_DARK_3, RED_DARK } from '../palette';
import { t } from '../texts';
import { mergeStyle, type ThemedProps, withColorTheme } from '../theme';
import { VexaTextInput } from '../VexaTextInput';
import { VexaThemeText } from '../VexaThemeText';
import { VexaTouchable } from '../VexaTouchable';

/**
 * `getRpx` and `getFontSize` halve their number before scaling, `getDpx` doesn't: `getRpx(2)` and
 * `getDpx(1)` are equal.
 */
const { getDpx, getFontSize, getRpx } = VexaDevice;
/**
 * The pattern in `change` has its own 6, so a new length must be set in both places.
 */
const LENGTH = 6;

/**
 * Lets the owner empty the cells without holding the digits; `shortPasswordDialog` does so when
 * its `errorMessage` changes.
 */
export interface PasswordInputHandle {
  clear: () => void;
}

export interface PasswordInputProps {
  /**
   * Width of the whole column. The row of cells is narrower by its side margins.
   */
  width: number;
  /** Stands in place of the hint. */
  errorMessage?: string;
  /** The password is being checked: no typing meanwhile. */
  inLoading?: boolean;
  autoFocus?: boolean;
  onClose?: () => void;
  /** Gets the six digits as soon as the last one is typed. */
  onSubmitPassword?: (password: string) => void;
  onForgetPassword?: () => void;
  ref?: Ref<PasswordInputHandle>;
}

/** Six cells that fill with dots. The digits are kept here alone, and go with the dialog. */
function Input(props: PasswordInputProps & ThemedProps) {
  const { width, errorMessage, inLoading = false, autoFocus, onSubmitPassword, colorTheme, ref } = props;
  // A text, not a number, so that leading zeros survive: `012345` stays six digits long.
  const [value, setValue] = useState('');
  const clear = () => setValue('');
  // `setValue` stays the same between renders, so the handle can be made once and still never goes
  // stale.
  useImperativeHandle(ref, () => ({ clear: () => setValue('') }), []);
  function change(text: string): void {
    // Unfit text is refused whole, not trimmed: after `12345`, both `12 456` and `1234567` leave
    // `12345` in the controlled field. Empty text passes, so deleting works. The field's
    // `maxLength` is above six, so that a pasted seven-digit text gets here and is refused instead
    // of being cut to a password nobody meant.
    if (!/^[0-9]{0,6}$/.test(text)) return;
    setValue(text);
    // Hands over `text`, since `value` still holds the former digits in this render. Each accepted
    // text of full length counts: going from `123456` to `12345` and on to `123450` submits twice.
    if (text.length === LENGTH) onSubmitPassword?.(text);
  }
  // Rounded down, so that six cells don't outgrow the row. If `getRpx(78)` is 39, a width of 340
  // leaves 296 and each cell gets 49; the last one grows by what remains.
  const cellWidth = Math.floor((width - getRpx(78) - 5) / LENGTH);
  // The icons take their colour as a prop, so it is chosen here and not by `mergeStyle`.
  const ink = colorTheme === 'light' ? '#686868' : CT_DARK_1;
  // The field comes after the cells and so lies above them, where it gets the touches. The cells
  // are hidden from screen readers, which find the labelled field instead. An empty `errorMessage`
  // counts as none and leaves the hint standing.
  return (
    <View style={[styles.column, { width }]}>
      <VexaThemeText role="heading" style={mergeStyle(words, 'title', colorTheme)}>
        {t('enter_payment_pwd')}
      </VexaThemeText>
      <VexaThemeText
        role={errorMessage ? 'alert' : undefined}
        style={[
          { width },
          mergeStyle(words, 'hint', colorTheme),
          errorMessage && mergeStyle(words, 'error', colorTheme),
        ]}
      >
        {errorMessage || t('virtual_verify')}
      </VexaThemeText>
      <View style={styles.row}>
        <View aria-hidden style={mergeStyle(styles, 'cells', colorTheme)}>
          {Array.from({ length: LENGTH }, (_, i) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
              key={i}
              style={[
                mergeStyle(styles, 'cell', colorTheme),
                { width: cellWidth },
                i === 0 && styles.first,
                i === LENGTH - 1 && styles.last,
              ]}
            >
              {i < value.length && <View style={mergeStyle(styles, 'dot', colorTheme)} />}
            </View>
          ))}
        </View>
        <VexaTextInput
          aria-label={t('enter_payment_pwd')}
          style={mergeStyle(words, 'field', colorTheme)}
          value={value}
          onChangeText={change}
          onFocus={clear}
          editable={!inLoading}
          autoFocus={autoFocus}
          keyboardType="numeric"
          secureTextEntry
          caretHidden
          maxLength={20}
          underlineColorAndroid="transparent"
          // Nothing may offer to keep it. Browsers do, unless they take it for a code that holds once.
          autoComplete={Platform.OS === 'web' ? 'one-time-code' : 'off'}
          importantForAutofill="no"
        />
      </View>
      <View style={[styles.foot, { width }]}>
        <VexaTouchable hitSlop={8} style={styles.forget} onPress={() => props.onForgetPassword?.()}>
          <CircleHelp size={getRpx(24)} color={ink} />
          <VexaThemeText style={mergeStyle(words, 'forget', colorTheme)}>{t('forgot_pwd')}</VexaThemeText>
        </VexaTouchable>
      </View>
      <VexaTouchable aria-label={t('cancel')} style={styles.close} onPress={() => props.onClose?.()}>
        <X size={getRpx(36)} color={ink} />
      </VexaTouchable>
    </View>
  );
}

/**
 * `Input` reads `ref` from its props, and the dialog's clearing depends on the ref getting through
 * this wrapper.
 */
export const PasswordInput = withColorTheme({ forwardRef: true })(Input);

/**
 * The lines between the cells aren't borders: the ground of `cells` shows through the left margin
 * of 1 on each `cell`.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: getRpx(84), paddingBottom: getRpx(62) },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: getRpx(84),
    height: getRpx(84),
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { alignSelf: 'stretch', marginHorizontal: getRpx(38) },
  cells: {
    height: 40,
    flexDirection: 'row',
    overflow: 'hidden',
    borderWidth: getDpx(1),
    borderRadius: 4,
    borderColor: '#848689',
    backgroundColor: '#CBCBCB',
  },
  cellsDark: { borderColor: CT_DARK_2, backgroundColor: CT_DARK_3 },
  cell: { height: 38, marginLeft: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF' },
  cellDark: { backgroundColor: BG_DARK_2 },
  first: { marginLeft: getDpx(1), borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  // It also takes what is left of a width that six cells don't share evenly.
  last: { flexGrow: 1, marginRight: 1, borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  dot: { width: getRpx(20), height: getRpx(20), borderRadius: 99, backgroundColor: '#232326' },
  dotDark: { backgroundColor: CT_DARK_1 },
  foot: { alignItems: 'flex-end', paddingTop: getRpx(20), paddingRight: getRpx(38) },
  forget: { flexDirection: 'row', alignItems: 'center', gap: getRpx(8) },
});

/**
 * The field covers the row, and its faint text has the colour of the cells' ground in either
 * theme, so that it doesn't show beside the dots. `error` changes only the colour and relies on
 * `hint` for the rest.
 */
const words = StyleSheet.create({
  field: { ...StyleSheet.absoluteFill, padding: 0, borderWidth: 0, opacity: 0.05, color: '#FFF' },
  fieldDark: { color: BG_DARK_2 },
  title: { fontSize: getFontSize(36), color: '#232326', textAlign: 'center' },
  titleDark: { color: CT_DARK_1 },
  hint: {
    marginTop: getRpx(20),
    marginBottom: getRpx(40),
    paddingHorizontal: getRpx(5),
    fontSize: getFontSize(28),
    color: '#686868',
    textAlign: 'center',
  },
  hintDark: { color: CT_DARK_1 },
  error: { color: '#F23030' },
  errorDark: { color: RED_DARK },
  forget: { fontSize: getFontSize(26), color: '#686868' },
  forgetDark: { color: CT_DARK_1 },
});
