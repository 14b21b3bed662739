/*
 * Tells whether the browser is online, on request and by an event at each change.
 */
import type { KivNetInfoModule, NetInfo } from '#/host/KivNetInfo';
import { emit } from '../events';

/**
 * The browser's flag names no kind of connection, hence 'unknown' while online.
 */
const current = (): NetInfo => ({ type: navigator.onLine ? 'unknown' : 'none', isConnected: navigator.onLine });

for (const event of ['online', 'offline']) {
  globalThis.addEventListener?.(event, () => emit('onNetInfoChange', current()));
}

export default { getNetInfo: async () => current() } satisfies KivNetInfoModule;
