import { handleCatchError } from '#/net/errors';
import { within } from '#/shell/time';

/** How long the sign-in waits for one of the host's services. */
export const HOST_PATIENCE = 8000;

/** Work of the host that nobody has to wait for in vain: it may fail, or never end. */
export async function tryHost(place: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await within(HOST_PATIENCE, work());
  } catch (error) {
    handleCatchError(place, error);
  }
}
