/*
 * Puts a clear button beside a `KivInput` and decides when that button is there. The flag
 * `canClear` is written from four sides: updates of the props, focus, blur and a press on the
 * button. The text stays with the owner, so a press only calls `onClear` and the field changes
 * once a new `value` comes in.
 */
import { useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { ClearButton } from '../form/ClearButton';
import { KivInput, type KivInputProps, useAlertBorder } from '../form/KivFormInput';
import { removeIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, useColors } from '../styles';
import { useUpdates } from './useUpdates';

interface KivFormInputProps extends Omit<KivInputProps, 'style' | 'needClear' | 'onFocus' | 'onBlur'> {
  value: string;
  /** The field itself isn't emptied: that is its owner's. */
  onClear?: () => void;
  onKivFocus?: () => void;
  onKivBlur?: () => void;
  /** Marks the entry as wrong. */
  inputBorderAlert?: boolean;
  inputBorderColor?: string;
  textStyle?: StyleProp<TextStyle>;
  rightIconStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The field of older forms. It also offers to empty what its owner has filled in. */
export function KivFormInput(props: KivFormInputProps) {
  const { onClear, onKivFocus, onKivBlur, inputBorderAlert, inputBorderColor, ...more } = props;
  const { textStyle, rightIconStyle, containerStyle, ...input } = more;
  const { value, editable = true, autoFocus } = input;
  const s = useStyles();
  const colors = useColors();
  const border = useAlertBorder(inputBorderAlert, inputBorderColor, colors.action);
  const [canClear, setCanClear] = useState(false);
  useUpdates(props, (before) => {
    // Only an explicit `false` before counts as locked; an `editable` that was left out does not.
    const isOpened = before.editable === false && autoFocus;
    // A locked or empty field loses the button first. Otherwise a change such as "a" to "ab"
    // brings it, while an update with the same value leaves the flag alone, so a plain re-render
    // after blur doesn't bring the button back.
    if (!editable || !value) setCanClear(false);
    else if (value !== before.value || isOpened) setCanClear(true);
  });
  return (
    <View style={[s.box, border, containerStyle]}>
      <KivInput
        aria-invalid={inputBorderAlert}
        {...input}
        style={[s.input, textStyle]}
        onFocus={() => {
          onKivFocus?.();
          // An editable but empty field keeps the flag as it is, since there is nothing to clear
          // yet.
          if (!editable) setCanClear(false);
          else if (value) setCanClear(true);
        }}
        onBlur={() => {
          onKivBlur?.();
          setCanClear(false);
        }}
      />
      {canClear && (
        <View style={[s.clear, rightIconStyle]}>
          <ClearButton
            icon={<Picture source={removeIcon} size={20} color={colors.text3} />}
            onPress={() => {
              onClear?.();
              // The button goes at once, without waiting for the owner to pass an empty `value`.
              setCanClear(false);
            }}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { width: '100%', flexDirection: 'row' },
  input: { flex: 8, flexDirection: 'row', borderColor: c.card },
  clear: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
}));
