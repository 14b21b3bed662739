import { type RefObject, useLayoutEffect } from 'react';
import { Keyboard, type View } from 'react-native';

/**
 * On a device there is no Tab key to hold back; see `useFocusTrap.web.ts`. But the field below is left there too: what
 * is typed in it counts, and the keyboard covers nothing.
 */
export function useFocusTrap(_ref: RefObject<View | null>): void {
  useLayoutEffect(() => Keyboard.dismiss(), []);
}
