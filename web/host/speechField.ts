import { element } from './element';
import css from './speechField.css?inline';
import { addStyles } from './styles';
import { hostText } from './texts';

export interface SpeechFieldOptions {
  /** The sentence as far as it has been said. */
  onText: (text: string) => void;
  onSentence: (text: string) => void;
  /** Runs when the user closes it. Without it they can't, as long as somebody listens. */
  onClose?: () => void;
  /** How far from the top edge, for a page that has its buttons there. */
  top?: number;
}

export interface SpeechField {
  close: () => void;
}

/** A finger that lets go may still press something else. */
const SETTLED = 300;

/** What is held down would count as let go when the focus leaves it. */
function focusOnceFree(input: HTMLInputElement): void {
  if (!document.querySelector(':active')) input.focus();
  else addEventListener('pointerup', () => setTimeout(() => focusOnceFree(input), SETTLED), { once: true });
}

/**
 * A browser understands no speech without sending it away, so that what one says is typed. The strip lies at the top
 * edge and leaves the page in use. The Enter key ends a sentence, the Escape key closes the strip.
 */
export function openSpeechField({ onText, onSentence, onClose, top = 8 }: SpeechFieldOptions): SpeechField {
  addStyles(css);
  const input = element('input', { autocomplete: 'off', ariaLabel: hostText('speak'), placeholder: hostText('speak') });
  const end = () => {
    strip.remove();
    onClose?.();
  };
  const strip = element(
    'form',
    { className: 'host-speech', ariaLabel: hostText('speak') },
    input,
    element('small', {}, hostText('simulated')),
    ...(onClose ? [element('button', { type: 'button', onclick: end }, hostText('close'))] : []),
  );
  strip.style.top = `${top}px`;
  input.oninput = () => onText(input.value);
  strip.onsubmit = (event) => {
    event.preventDefault();
    const sentence = input.value.trim();
    input.value = '';
    if (sentence) onSentence(sentence);
  };
  strip.onkeydown = (event) => {
    // What can't be closed leaves the application its back key.
    if (event.key === 'Escape' && !onClose) return;
    event.stopPropagation();
    if (event.key === 'Escape') end();
  };
  document.body.append(strip);
  focusOnceFree(input);
  return { close: () => strip.remove() };
}
