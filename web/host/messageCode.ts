import Clipboard from './modules/Clipboard';
import { showNotice } from './notice';
import { hostText } from './texts';

let close: (() => void) | undefined;

const findField = () => document.querySelector<HTMLInputElement>('input[autocomplete="one-time-code"]');

/** Puts a code into the field that waits for one, as a phone's keyboard does. */
function fillIn(code: string): void {
  const field = findField();
  if (!field) return;
  // The framework notices a new value only when it is set past its own property.
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, code);
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

/** The SMS with a code arrives, as on a phone. Answers how to put it away. */
export function showMessageCode(code: string): () => void {
  close?.();
  close = showNotice({
    title: hostText('message'),
    text: hostText('messageCode').replace('{code}', code),
    actions: {
      [hostText('copy')]: () => Clipboard.setString(code),
      // A code for somebody else's phone is typed in.
      ...(findField() && { [hostText('fillIn')]: () => fillIn(code) }),
    },
  });
  return close;
}
