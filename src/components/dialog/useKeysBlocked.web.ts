/*
 * Swallows Enter and space in the capture phase while a mask is up, before the elements of the
 * page get them. Keys pass when their target is the mask's content or comes after it, and a space
 * passes where text is typed.
 */
import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

const isWritten = ({ key, target }: KeyboardEvent) =>
  key === ' ' && target instanceof Element && target.matches('input, textarea');

/** While a mask covers the page, the keyboard of a browser presses nothing below it either. */
export function useKeysBlocked(isBlocked: boolean, mask: RefObject<View | null>): void {
  useEffect(() => {
    if (!isBlocked) return;
    const isAbove = (target: EventTarget | null) => {
      // "Following" covers what comes later in the document and also what lies inside the mask.
      // Without a mounted mask the result is 0, so nothing counts as above and the keys stay
      // blocked.
      const place = (mask.current as unknown as Node | null)?.compareDocumentPosition(target as Node) ?? 0;
      return (place & Node.DOCUMENT_POSITION_FOLLOWING) > 0;
    };
    const ignorePress = (event: KeyboardEvent) => {
      if ((event.key !== 'Enter' && event.key !== ' ') || isWritten(event) || isAbove(event.target)) return;
      event.preventDefault();
      event.stopPropagation();
    };
    window.addEventListener('keydown', ignorePress, { capture: true });
    return () => window.removeEventListener('keydown', ignorePress, { capture: true });
  }, [isBlocked, mask]);
}
