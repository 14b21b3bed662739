import { KivLoading } from '#/components/dialog/KivLoading';
import { handleCatchError } from '#/net/errors';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch, getStore } from '#/shell/store';
import { whoIsSignedIn } from './signedIn';
import { keepStartingNotice } from './startingNotice';

/** Work of the host without which everything goes on: it may fail. */
export async function tryHost(place: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (error) {
    handleCatchError(place, error);
  }
}

/** The logins that the host was asked for. Whoever signs in, in whatever way, ends those that are still on their way. */
export const loginAttempts = newestOnly();

/** From the first screen to the login page. Whoever still counts as signed in, here or with the host, signs out first. */
export async function openLogin(isHeld = false): Promise<void> {
  const pin = getStore().getState().login.loginInfo.pin || (await whoIsSignedIn());
  if (!isHeld && !pin) return Actions.replace({ routeName: 'Login' });
  if (pin) keepStartingNotice(pin);
  await dispatch({ type: 'login/logout', keepLaunch: true });
}

/** A step that broke: at the start nothing else would ever lead on from the first screen. */
export function giveUp(place: string, error: unknown): void {
  handleCatchError(place, error);
  KivLoading.hide();
  if (getCurrentRouteInfo()?.routeName === 'Loading') void openLogin();
}
