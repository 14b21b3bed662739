import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On a device there is no Tab key to hold back; see `useFocusTrap.web.ts`. */
export function useFocusTrap(_ref: RefObject<View | null>): void {}
