import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const STOPS = 'a[href], button, input, textarea, select, [tabindex="0"]';
const boxes: HTMLElement[] = [];

/** Tab goes round inside the latest box, wherever the focus was. */
function keepInside(event: KeyboardEvent): void {
  const box = boxes.at(-1);
  if (event.key !== 'Tab' || !box) return;
  const stops = [...box.querySelectorAll<HTMLElement>(STOPS)].filter((stop) => !stop.matches(':disabled'));
  const at = stops.indexOf(document.activeElement as HTMLElement);
  const leaves = at < 0 || at === (event.shiftKey ? 0 : stops.length - 1);
  if (!leaves) return;
  event.preventDefault();
  stops.at(event.shiftKey ? -1 : 0)?.focus();
}

/** While it is drawn, a box holds the focus of a browser; then the focus returns to where it was. */
export function useFocusTrap(ref: RefObject<View | null>): void {
  useEffect(() => {
    if (!ref.current) return;
    const box = ref.current as unknown as HTMLElement;
    const before = document.activeElement as HTMLElement | null;
    // A box without a name of its own is called by its heading.
    const heading = box.querySelector('h1, h2, h3, h4, h5, h6, [role=heading]');
    if (heading && !box.matches('[aria-label], [aria-labelledby]')) box.setAttribute('aria-label', heading.textContent);
    if (boxes.push(box) === 1) document.addEventListener('keydown', keepInside);
    if (!box.contains(before)) box.focus({ preventScroll: true });
    return () => {
      boxes.splice(boxes.indexOf(box), 1);
      if (boxes.length === 0) document.removeEventListener('keydown', keepInside);
      before?.focus({ preventScroll: true });
    };
  }, [ref]);
}
