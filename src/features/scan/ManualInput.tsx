/*
 * Asks for a code in a dialog and hands it to onConfirm. The text belongs to the parent: each
 * keystroke goes out through onChange and comes back as text. The dialog's button and the
 * keyboard's done key both end in confirm.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTextInput } from '#/kit/VexaTextInput';
import type { KeyboardType, MaskOptions } from './maskProps';
import { useScanPageStyles } from './scanPageStyles';

interface Props extends Pick<MaskOptions, 'placeholderText' | 'keyboardType' | 'dialogTitleText'> {
  isOpen: boolean;
  text: string;
  onChange: (text: string) => void;
  onClose: () => void;
  /**
   * Not called while the text is empty.
   */
  onConfirm: (text: string) => void;
  boxStyle?: StyleProp<ViewStyle>;
  /** Stands in place of the field. */
  content?: ReactNode;
}

/** For a code that can't be read: the user types it. */
export function ManualInput({ isOpen, text, onChange, onClose, onConfirm, boxStyle, content, ...texts }: Props) {
  const s = useScanPageStyles();
  const colors = useColors();
  const { placeholderText, keyboardType = 'default', dialogTitleText = t('manualInput') } = texts;
  const placeholder = placeholderText ?? t('inputProductCode');
  // The button passes nothing and so confirms the text prop. The done key passes the field's own
  // text, which may be a keystroke ahead of the prop. An empty string isn't undefined, so it
  // doesn't fall back to text and is simply ignored; "0" is a valid entry.
  const confirm = (typed = text) => {
    if (typed) onConfirm(typed);
  };
  return (
    <KivDialog
      show={isOpen}
      onFocusUp
      showCloseIcon
      titleText={dialogTitleText}
      contentBoxStyle={[s.rowJustifyCenter, boxStyle]}
      contentElement={
        content ?? (
          <VexaTextInput
            autoFocus
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor={colors.text2}
            keyboardType={keyboardType as KeyboardType}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            value={text}
            style={[s.flex1, s.field]}
            onChangeText={onChange}
            onSubmitEditing={({ nativeEvent }) => confirm(nativeEvent.text)}
          />
        )
      }
      onClose={onClose}
      onConfirm={() => confirm()}
    />
  );
}
