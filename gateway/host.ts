import { randomUUID } from 'node:crypto';
import { staff } from './data/staff';
import { hostKey, issueTicket, signFor } from './keys';

/** What the browser's host asks of its own server, at `/host/<name>`. Nothing else reaches them. */
// biome-ignore lint/suspicious/noExplicitAny: each service names the parameters it reads
export const hostServices: Record<string, (params: any) => unknown> = {
  /** A key to sign with, for as long as the page is open. */
  session() {
    const session = randomUUID();
    return { session, key: hostKey(session) };
  },

  /** Signs for a page that may not use the browser's own cryptography, because it didn't come by a safe way. */
  sign: ({ session, text }: { session: string; text: string }) => ({ sign: signFor(session, text) }),

  /** The login service of the host's login SDK: pin and login ticket, or nothing. */
  login({ account, password }: { account: string; password: string }) {
    const found = staff.find((one) => [one.account, one.phone].includes(account) && one.password === password);
    return found ? { pin: found.pin, a2: issueTicket('wskey', found.pin) } : null;
  },
};
