/*
 * Presses the back key against a faked list of open routes and checks whether a screen closes, a
 * hint appears or the application exits. Exit and toast are replaced by spies, and fake timers let
 * the time between two presses pass at once.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pressBack } from '#/../web/backKey';
import { KivToast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { listenToBackKey } from './backKey';
import { router } from './router';

const announced = vi.fn();
let stop: () => void;
let exit: ReturnType<typeof vi.spyOn>;
let toast: ReturnType<typeof vi.spyOn>;

/**
 * Names run from the bottom screen to the top one. Only the route list is replaced.
 */
function open(...names: string[]) {
  setActions({ ...router, getCurrentRoutes: () => names.map((routeName) => ({ routeName, params: {} })) });
}

beforeEach(() => {
  freshApp();
  vi.useFakeTimers();
  exit = vi.spyOn(KivNativeUtil, 'exitApp').mockReturnValue(undefined as never);
  toast = vi.spyOn(KivToast, 'showString').mockReturnValue(undefined as never);
  EventEmitter.addEventListener(eventNameList.routeChange, announced);
  stop = listenToBackKey();
});
afterEach(() => {
  // Also clears the timer of a first press, which would otherwise outlast its test.
  stop();
  EventEmitter.removeEventListener(eventNameList.routeChange, announced);
});

it('closes the top screen', () => {
  const pop = vi.spyOn(router, 'pop').mockReturnValue(undefined);
  open('A', 'B');
  pressBack();
  expect(announced).toHaveBeenCalledExactlyOnceWith(['A']);
  expect(pop).toHaveBeenCalledOnce();
  expect(toast).not.toHaveBeenCalled();
});

// The limit is 2000: at 1999 the first press still counts and the second exits; at 2001 it has
// lapsed, so the hint comes again.
it.each([
  [1999, 1, 1],
  [2001, 2, 0],
])('on the last screen, two presses %i ms apart: %i hints, %i exits', (pause, hints, exits) => {
  open('A');
  pressBack();
  vi.advanceTimersByTime(pause);
  pressBack();
  expect(toast).toHaveBeenCalledTimes(hints);
  expect(exit).toHaveBeenCalledTimes(exits);
});
