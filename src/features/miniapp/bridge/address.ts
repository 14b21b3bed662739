import { Global } from '../sdk/Global';

/** Whether an address leads to the gateway. Signed calls carry the login, so they go nowhere else. Read strictly. */
export function isGateway(address: string): boolean {
  const { host } = Global;
  return Boolean(host) && address.startsWith(host) && /^(?:[/?#]|$)/.test(address.slice(host.length));
}

/** Whether a page may have an address called that isn't the gateway's. */
export const isOpenToPages = (address: string): boolean => /^https?:\/\//i.test(address);
