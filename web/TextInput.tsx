import type { FocusEvent } from 'react';
import type { TextInputProps } from 'react-native';
import { TextInput as Browser } from 'react-native-web';

/** Selects a field at once: whoever types or scans right away would have the first letters selected with the rest. */
function select({ target }: FocusEvent<HTMLInputElement>): void {
  target.select();
  // A press with the mouse puts its caret there after the focus.
  const again = setTimeout(() => document.activeElement === target && target.select());
  target.addEventListener('input', () => clearTimeout(again), { once: true });
}

/** As on a device, the caret alone tells where the focus is. */
const plain = { outlineWidth: 0 };

function Field({ selectTextOnFocus, onFocus, style, ...rest }: TextInputProps) {
  return (
    <Browser
      {...rest}
      style={[plain, style]}
      onFocus={(event) => {
        if (selectTextOnFocus) select(event as unknown as FocusEvent<HTMLInputElement>);
        onFocus?.(event);
      }}
    />
  );
}

/** The platform's text field in a browser. */
export const TextInput = Object.assign(Field, { State: Browser.State });
