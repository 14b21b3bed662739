import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On a device a mask takes every press; see `useKeysBlocked.web.ts`. */
export function useKeysBlocked(_isBlocked: boolean, _mask: RefObject<View | null>): void {}
