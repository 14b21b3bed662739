/*
 * Prepares the web page for binding an affiliate account and governs how it is left. For each
 * authUrl the effect masks the screen, clears the page's cookies and fetches an address that
 * carries the login, which goes out as `uri`. If that fails, a toast appears and the page closes a
 * second later. `close` clears the cookies before it pops the route, and once the route has closed
 * they are cleared again and onClose is called.
 */
import { useEffect, useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { ownOriginOf } from '#/components/webView/ownPages';
import { pageAddress } from '#/components/webView/pageAddress';
import { signedInAddress } from '#/components/webView/signedInAddress';
import { clearPageCookies } from '#/host/network';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSteady } from '#/shell/useSteady';
import { reasonOf } from './programme';

const TAG = 'CpsAuthH5';

async function addressWithLogin(authUrl: string): Promise<string | undefined> {
  // A plus sign of the sealed text is no space.
  const target = pageAddress(authUrl.replace(/\+/g, '%2B'));
  // Checked before the login is asked for, so that it isn't added to a foreign address. `open`
  // catches the error and treats it like a missing address.
  if (!ownOriginOf(target)) throw new Error('the page is not our own');
  const { address, answer } = await signedInAddress(target);
  if (!address) AppLog.w(TAG, `Vexa登录打通h5失败：${answer.message || 'unknown'}`);
  return address;
}

/** The binding page's address with the login in it, and the way out. */
export function useBindingPage(authUrl: string, onClose?: () => void) {
  const [uri, setUri] = useState('');
  // A ref takes effect at once, so a second press before the next rendering is already turned
  // away.
  const isClosing = useRef(false);

  const close = useSteady(async () => {
    if (isClosing.current) return;
    isClosing.current = true;
    await clearPageCookies('CpsAuthH5');
    // Looked up after the await, because another route may have opened meanwhile and pop would
    // close that one.
    if (getCurrentRouteName().at(-1) === 'CpsAuthH5') Actions.pop();
    // Something has opened above: whoever comes back can still leave.
    else isClosing.current = false;
  });
  useRouteClosed(() => {
    // Stops a later `close`, such as the one from the timer, from doing anything once the route
    // has gone.
    isClosing.current = true;
    void clearPageCookies('CpsAuthH5');
    onClose?.();
  });

  useEffect(() => {
    setUri('');
    if (!authUrl) return;
    let isGone = false;
    let end: ReturnType<typeof setTimeout> | undefined;
    const open = async () => {
      await clearPageCookies('CpsAuthH5');
      const address = await addressWithLogin(authUrl).catch((error) => {
        AppLog.e(TAG, `加载授权页失败：${reasonOf(error)}`);
      });
      // The cleanup has run: an answer for an earlier authUrl must neither set the address nor
      // start the timer.
      if (isGone) return;
      hideMask();
      if (address) return setUri(address);
      toast(t('loginStateFailed'), 2000);
      end = setTimeout(close, 1000);
    };
    let isMasked = true;
    // Called by both `open` and the cleanup, in either order. isMasked sees to it that one show is
    // matched by one hide.
    const hideMask = () => {
      if (isMasked) KivLoading.hide();
      isMasked = false;
    };
    KivLoading.show({ preventPress: true });
    void open();
    return () => {
      isGone = true;
      clearTimeout(end);
      hideMask();
    };
  }, [authUrl, close]);

  return { uri, close };
}
