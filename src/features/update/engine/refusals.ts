import { EventEmitter, eventNameList } from '#/shell/EventEmitter';

let isRefused = false;

function forget(): void {
  isRefused = false;
  EventEmitter.removeEventListener(eventNameList.moved, forget);
}

/** An offer came to nothing: the user has put it off, or it has failed. */
export function noteRefusal(): void {
  if (isRefused) return;
  isRefused = true;
  EventEmitter.addEventListener(eventNameList.moved, forget);
}

/**
 * Whether the user is still where an offer came to nothing. The home, the end of the login and the polling look one
 * after the other, and nobody wants the same question again at once.
 */
export const wasJustRefused = (): boolean => isRefused;
