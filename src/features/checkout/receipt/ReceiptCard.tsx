/*
 * A labelled input for one receipt value, with an optional button that switches between masked and
 * plain. Which form shows is decided by the owner through `isPlain`; the card itself remembers
 * only whether it has the focus, for the colour of its line. Remaining props, the ref among them,
 * are passed on to the input.
 */
import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { type ReactNode, type Ref, useState } from 'react';
import { Text, type TextInput, type TextInputProps, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTextInput } from '#/kit/VexaTextInput';

/** One value of the receipt, masked until it is revealed or typed anew. */
export interface ReceiptValue {
  /**
   * With "12345" here and "12***" as `masked`, the field reads "12***" until `isPlain` is true.
   */
  plain: string;
  masked: string;
  isPlain: boolean;
  hasEye: boolean;
  onToggleEye: () => void;
}

/**
 * `style` and `value` are left out because the card sets them itself. Other props are spread after
 * the defaults, so a caller can replace `autoComplete`, for example.
 */
interface Props extends Omit<TextInputProps, 'style' | 'value' | 'children'> {
  label: string;
  isRequired?: boolean;
  value: ReceiptValue;
  ref?: Ref<TextInput>;
  /** Stands before the field. */
  children?: ReactNode;
}

/** A field with its label above it. */
export function ReceiptCard({ label, isRequired, value, children, ...field }: Props) {
  const s = useStyles();
  const colors = useColors();
  const [hasFocus, setFocus] = useState(false);
  // The eye shows what a press will do, not the present state: crossed out while the value is
  // plain, open while it is masked. Its spoken label follows the same choice.
  const { isPlain } = value;
  return (
    <View style={s.card}>
      <Text style={s.fontSubtitle14}>
        {label}
        {isRequired && <Text style={s.fontRed14}> *</Text>}
      </Text>
      <View style={[s.line, hasFocus && s.focused]}>
        {children}
        <VexaTextInput
          aria-label={label}
          autoComplete="off"
          placeholderTextColor={colors.text2}
          {...field}
          value={isPlain ? value.plain : value.masked}
          onFocus={(event) => {
            // This handler stands after the spread and so replaces the caller's `onFocus`, which
            // therefore has to be called here; without that the form would not learn which field
            // is in use.
            setFocus(true);
            field.onFocus?.(event);
          }}
          onBlur={() => setFocus(false)}
          style={s.field}
        />
        {value.hasEye && (
          <KivTouchableOpacity
            aria-label={t(isPlain ? 'editSalesReceiptHide' : 'editSalesReceiptShow', [label])}
            isNeedTimeOut={false}
            hitSlop={8}
            style={s.eye}
            onPress={value.onToggleEye}
          >
            <Picture source={isPlain ? EyeOff : Eye} size={20} color={colors.text2} />
          </KivTouchableOpacity>
        )}
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets a long value shrink within the line instead of pushing the eye out.
 */
const useStyles = makeStyles((c) => ({
  card: { paddingHorizontal: 12, paddingTop: 12, paddingBottom: 8, borderRadius: 8, backgroundColor: c.card },
  line: { height: 44, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: c.line },
  focused: { borderBottomColor: c.action },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', paddingVertical: 0, fontSize: 16, color: c.text },
  eye: { width: 28, height: 28, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
}));
