import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { signedInAddress } from '#/components/webView/signedInAddress';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { AppLog } from '#/shell/log';
import { whoAndWhen } from '#/shell/logOperation';
import { useSteady } from '#/shell/useSteady';

/** How long a page may keep the screen covered, in ms: it can be there while a picture in it never comes. */
const LOAD_LIMIT = 30_000;

async function addressWithLogin(target: string): Promise<string | undefined> {
  try {
    return (await signedInAddress(target)).address;
  } catch (error) {
    handleCatchError('ExtendeWarrantyH5', error);
    return undefined;
  }
}

/** The partner's page with the login in its address. Nothing can be pressed until it has loaded. */
export function usePartnerPage(target: string, close: () => void) {
  const [uri, setUri] = useState('');
  const isMasked = useRef(false);
  const hideMask = useSteady(() => {
    if (isMasked.current) KivLoading.hide();
    isMasked.current = false;
  });
  const giveUp = useEffectEvent(close);

  useEffect(() => {
    let isGone = false;
    let end: ReturnType<typeof setTimeout> | undefined;
    KivLoading.show({ preventPress: true });
    isMasked.current = true;
    void addressWithLogin(target).then((address) => {
      if (isGone) return;
      AppLog.i(address ? '延保h5登录态打通成功' : '延保h5登录态打通失败', whoAndWhen());
      if (address) {
        setUri(address);
        end = setTimeout(hideMask, LOAD_LIMIT);
        return;
      }
      hideMask();
      toast(t('loginStateFailed'), 2000);
      end = setTimeout(() => giveUp(), 1000);
    });
    return () => {
      isGone = true;
      clearTimeout(end);
      hideMask();
    };
  }, [target, hideMask]);

  return {
    uri,
    hideMask,
    onLoad() {
      hideMask();
      AppLog.i('延保h5加载完成', whoAndWhen());
    },
  };
}
