import { getHost } from '#/shell/config';

/** Whether nobody on the way can have changed what comes from there: scripts and pages run without anyone looking at them. */
export const isSafeAddress = (address: string): boolean =>
  /^(https:\/\/|\/(?!\/))/i.test(address) || address.startsWith(`${getHost()}/`);
