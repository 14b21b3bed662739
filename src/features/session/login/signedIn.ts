import { recall, remember } from '#/shell/storage';

const SIGNED_IN = 'signedInPin';

/** Notes who uses this device, until they have signed out: the host may lose their login meanwhile. */
export const noteSignedIn = (pin = ''): Promise<void> => remember(SIGNED_IN, pin);
export const whoIsSignedIn = (): Promise<string | null> => recall(SIGNED_IN);
