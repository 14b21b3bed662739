import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { CT_DARK_1 } from './palette';
import { useColorTheme } from './theme';

export interface VexaTextInputProps extends TextInputProps {
  /** Hosts with a bar above the keyboard show it unless this is false. */
  showAccessoryView?: boolean;
  ref?: Ref<TextInput>;
}

/** The platform's text input, readable in both themes. */
export function VexaTextInput({ style, showAccessoryView, ...rest }: VexaTextInputProps) {
  return <TextInput {...rest} style={[styles.input, useColorTheme() === 'dark' && styles.inputDark, style]} />;
}

const styles = StyleSheet.create({
  // The caller's line or box shows the focus, not the browser's frame.
  input: { outlineWidth: 0 },
  inputDark: { color: CT_DARK_1 },
});
