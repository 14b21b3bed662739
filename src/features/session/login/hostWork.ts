import { KivLoading } from '#/components/dialog/KivLoading';
import { handleCatchError } from '#/net/errors';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';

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

/** A step that broke: at the start nothing else would ever lead on from the first screen. */
export function giveUp(place: string, error: unknown): void {
  handleCatchError(place, error);
  KivLoading.hide();
  if (getCurrentRouteInfo()?.routeName === 'Loading') Actions.replace({ routeName: 'Login' });
}
