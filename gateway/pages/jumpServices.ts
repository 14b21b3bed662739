import { signedIn } from '../core/access';
import { keptLogin, type Tab } from '../core/tabs';
import { issueJumpToken, JUMP_ADDRESS } from './visitors';

/** What the login SDK asks when a web page is to open signed in. */
export const jumpServices = {
  jumpToken(_: object, tab: Tab) {
    const { pin, a2 } = keptLogin(tab).login ?? {};
    const visitor = signedIn({ pin, wskey: a2 });
    return visitor ? { code: 0, data: { url: JUMP_ADDRESS, token: issueJumpToken(visitor) } } : { code: -1300 };
  },
};
