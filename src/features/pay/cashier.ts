import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { appendResCode, type KivVexaPayResult } from '#/host/KivVexaPay';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { wait } from '#/shell/clock';
import { loginAppId } from '#/shell/config';
import { Global } from '#/shell/Global';
import { pageWaiter } from '#/shell/pageWaiter';
import type { Effects, Select } from '#/shell/store';
import { handleCashierResult, type OpenedCashier, type PaidOrder } from './cashierResult';
import { payTypeEnum } from './enums';
import { obstacleTo } from './obstacle';

/** Until then, in ms, a second tap of the same press still arrives. */
const TAPPING = 1000;
/** A cashier that doesn't cover the screen by then isn't there, in ms. */
const OPENING = 15_000;

/** The cashier that hasn't closed yet, as far as the host tells. */
let opened: { at: number } | undefined;

/** Whether a press has to wait for the cashier of an earlier one. Whoever goes on pressing hears why. */
export function isCashierOpening(): boolean {
  const time = opened ? Date.now() - opened.at : OPENING;
  if (time > TAPPING && time < OPENING) toast(t('cashierOpening'));
  return time < OPENING;
}

/**
 * Whether an order still waits for its money. Only where the cashier before has never answered is that a question, and
 * the user hears what is in the way.
 */
export async function isStillToPay({ orderNo = '', userOrderPin = '', orderType }: PaidOrder): Promise<boolean> {
  if (!opened || orderType !== payTypeEnum.XSDD) return true;
  const obstacle = await KivLoading.during(() => obstacleTo({ orderNo, userOrderPin }));
  if (obstacle) toast(obstacle.text, 3000);
  return !obstacle;
}

/** How a cashier ends that breaks. Whether money was taken then, only the order tells. */
export const brokenCashier: Readonly<KivVexaPayResult> = Object.freeze(appendResCode({ code: -1, msg: '' }));

/** Opens the cashier and waits until it has closed. */
export async function openCashier(open: () => Promise<KivVexaPayResult>): Promise<KivVexaPayResult> {
  const own = { at: Date.now() };
  opened = own;
  try {
    return await open();
  } catch (error) {
    handleCatchError('KivVexaPay', error);
    return brokenCashier;
  } finally {
    if (opened === own) opened = undefined;
  }
}

/**
 * Opens the cashier and goes on with how it ends. Whoever waits for that has a callback; this here ends once the cashier
 * covers the screen, so that nothing stays locked when the host never answers.
 */
export async function payAtCashier(
  open: () => Promise<KivVexaPayResult>,
  payment: Omit<OpenedCashier, 'whenOnTop'>,
  tools: Effects,
): Promise<void> {
  const whenOnTop = pageWaiter();
  const ending = openCashier(open).then((result) => handleCashierResult(result, { ...payment, whenOnTop }, tools));
  await Promise.race([ending, wait(OPENING)]);
}

/** Whether the store's name is there for the cashier's login; loads it if need be, and says when it can't be had. */
export async function hasStoreName({ put, select }: Effects): Promise<boolean> {
  const name = select((s) => s.Common.shopInfo.name) || (await put({ type: 'Common/getShopInfoCache' }))?.name;
  if (!name) toast(t('storeNameEmpty'), 3000);
  return Boolean(name);
}

/** Who takes the money, for the cashier's own login. */
export const cashierLogin = (select: Select) => ({
  cashierA2: select((s) => s.login.loginInfo.a2) ?? '',
  appId: String(loginAppId),
  cashierToken: Global.token,
  shopName: select((s) => s.Common.shopInfo.name) ?? '',
  deviceType: 'PDA' as const,
});
