import type { LoginResult } from '#/host/KivVexaLogin';
import { outlastDrops } from '../outlastDrops';
import { askServer } from './server';
import { showSheet } from './sheet';
import { hostText } from './texts';

const FAILED = { code: -1, message: '登录服务没有应答' };

/** Asks the maker's accounts. A service that can't be reached is a failed login, not an error. */
export const askLogin = <T = LoginResult>(service: string, params: object = {}): Promise<T> =>
  askServer<T>(service, params).catch(() => FAILED as T);

/** A device has the login at hand. Here a line that drops for a moment must not end it. */
export const askKeptLogin = (): Promise<LoginResult> =>
  outlastDrops(() => askServer<LoginResult>('keptLogin')).catch(() => FAILED);

interface Account {
  account: string;
  name: string;
}

/** Plays the maker's shopping app: it asks whose login it may give away. Nothing when the user refuses. */
export async function authorizeInShoppingApp(): Promise<LoginResult | undefined> {
  const accounts = await askServer<Account[]>('accounts').catch(() => []);
  const account = await showSheet(hostText('shoppingApp'), hostText('authorizeHint'), [
    ...accounts.map(({ account: value, name }) => ({ text: `${name} ${value}`, value })),
    { text: hostText('cancel'), value: '' },
  ]);
  return account ? askLogin('authorize', { account }) : undefined;
}
