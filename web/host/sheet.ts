import { element } from './element';
import css from './sheet.css?inline';
import { addStyles } from './styles';
import { hostText } from './texts';

export interface SheetOptions {
  title: string;
  content: (Node | string)[];
  /** A button in the head, beside the title. */
  action?: HTMLButtonElement;
  /** Fills the whole page, and has a button to close it. */
  page?: boolean;
  /** Runs when it has closed, by whom ever. */
  onClose?: () => void;
}

/**
 * Opens a screen of the host itself over the page, plainly recognisable as one. The Escape key closes it.
 * Answers how to close it.
 */
export function openSheet({ title, content, action, page, onClose }: SheetOptions): () => void {
  const head = element(
    'header',
    {},
    element('h2', { textContent: title }),
    element('small', {}, hostText('simulated')),
  );
  if (action) head.append(action);
  if (page) head.prepend(element('button', { type: 'button', onclick: () => sheet.close() }, hostText('close')));
  addStyles(css);
  const sheet = element(
    'dialog',
    { className: `host-sheet${page ? ' page' : ''}`, ariaLabel: title },
    head,
    ...content,
  );
  sheet.onclose = () => {
    sheet.remove();
    onClose?.();
  };
  // The application takes the key for its own back key.
  sheet.onkeydown = (event) => event.stopPropagation();
  document.body.append(sheet);
  sheet.showModal();
  return () => sheet.close();
}

export interface SheetButton<T> {
  text: string;
  value: T;
}

/**
 * Asks something on a screen of the host itself. Answers the value of the button pressed: the first is the main one,
 * which the Enter key presses, the last is what closing answers. Fields can stand between text and buttons.
 */
export function showSheet<T>(
  title: string,
  text: string,
  buttons: SheetButton<T>[],
  ...fields: HTMLElement[]
): Promise<T> {
  return new Promise((resolve) => {
    const made = buttons.map(({ text: label, value }, index) => {
      const button = element('button', { className: index ? '' : 'main', formNoValidate: index > 0 }, label);
      return { button, value };
    });
    const form = element('form', { method: 'dialog' }, ...fields, ...made.map(({ button }) => button));
    form.onsubmit = ({ submitter }) => {
      const pressed = made.find(({ button }) => button === submitter);
      if (pressed) resolve(pressed.value);
    };
    const last = buttons.at(-1) as SheetButton<T>;
    openSheet({ title, content: [element('p', {}, text), form], onClose: () => resolve(last.value) });
  });
}

/** A field with its name, for `showSheet`. */
export const sheetField = (name: string, field: HTMLInputElement | HTMLSelectElement): HTMLLabelElement =>
  element('label', {}, name, field);
