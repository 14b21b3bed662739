import { appendResCode, type KivVexaPayResult } from '#/host/KivVexaPay';
import { handleCatchError } from '#/net/errors';
import { loginAppId } from '#/shell/config';
import { Global } from '#/shell/Global';
import type { Select } from '#/shell/store';

/** How long the cashier takes to cover the screen, in ms. Until then a second tap still arrives. */
const OPENING = 1000;

let openedAt = 0;

export const isCashierOpening = (): boolean => Date.now() - openedAt < OPENING;

/** How a cashier ends that breaks. Whether money was taken then, only the order tells. */
export const brokenCashier: Readonly<KivVexaPayResult> = Object.freeze(appendResCode({ code: -1, msg: '' }));

/** Opens the cashier and waits until it has closed. */
export async function openCashier(open: () => Promise<KivVexaPayResult>): Promise<KivVexaPayResult> {
  const own = Date.now();
  openedAt = own;
  try {
    return await open();
  } catch (error) {
    handleCatchError('KivVexaPay', error);
    return brokenCashier;
  } finally {
    if (openedAt === own) openedAt = 0;
  }
}

/** Who takes the money, for the cashier's own login. */
export const cashierLogin = (select: Select) => ({
  cashierA2: select((s) => s.login.loginInfo.a2) ?? '',
  appId: String(loginAppId),
  cashierToken: Global.token,
  shopName: select((s) => s.Common.shopInfo.name) ?? '',
  deviceType: 'PDA' as const,
});
