/** On a device a mask takes every press; see `useKeysBlocked.web.ts`. */
export function useKeysBlocked(_isBlocked: boolean): void {}
