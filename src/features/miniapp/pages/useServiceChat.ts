/*
 * Fetches a signed-in address for the service chat once per mount and hands it out as state. If
 * none comes, a toast shows and the screen closes a second later. Page cookies are cleared before
 * the login is fetched, before giving up and on unmount.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { loggable } from '#/components/webView/loggable';
import { signedInAddress } from '#/components/webView/signedInAddress';
import { clearPageCookies } from '#/host/network';
import { t } from '#/i18n/i18n';
import { customerService } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { queryOf } from './query';

const TAG = 'TolkH5';

async function addressWithLogin(tolkParams: Record<string, unknown> = {}): Promise<string | undefined> {
  await clearPageCookies(TAG);
  const { page, entry, customerAppId } = customerService;
  // Not every environment has the service.
  if (!page) return undefined;
  // The caller's parameters come last, so a venderId of 2 replaces the 1 here.
  const to = `${page}?${queryOf({ venderId: 1, entry, customerAppId, siteId: '227', ...tolkParams })}`;
  KivLog.i(TAG, loggable(`to参数：${to}`));
  const { address, answer } = await signedInAddress(to);
  if (!address) KivLog.w(TAG, `Tolkh5登录态获取失败 ${answer.message ?? ''}`);
  return address;
}

/** The address of the talk with the login in it; empty until it is there. Without one the screen closes. */
export function useServiceChat(tolkParams: Record<string, unknown> | undefined, close: () => void): string {
  const [uri, setUri] = useState('');
  // Effect events see the latest arguments without making the effect run again.
  const open = useEffectEvent(() => addressWithLogin(tolkParams));
  const giveUp = useEffectEvent(close);
  useEffect(() => {
    let isGone = false;
    let end: ReturnType<typeof setTimeout> | undefined;
    const start = async () => {
      // The catch resolves to undefined, so an error ends like a missing address.
      const address = await open().catch((error) => {
        KivLog.w(TAG, `Tolkh5登录态获取失败 ${loggable(String(error))}`);
      });
      if (isGone) return;
      if (address) return setUri(address);
      toast(t('loginStateFailed'), 2000);
      end = setTimeout(async () => {
        await clearPageCookies(TAG);
        // Checked again, because clearTimeout cannot stop a callback that is already waiting for
        // the cookies.
        if (!isGone) giveUp();
      }, 1000);
    };
    void start();
    return () => {
      isGone = true;
      clearTimeout(end);
      void clearPageCookies(TAG);
    };
  }, []);
  return uri;
}
