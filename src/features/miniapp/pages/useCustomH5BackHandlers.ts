import { useRef } from 'react';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { clearPageCookies } from '#/host/network';
import { useClosePage } from '#/shell/closePage';
import { KivLog } from '#/shell/log';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSwipeBack } from '#/shell/useSwipeBack';
import type { KivMiniAppWebViewHandle } from '../KivMiniAppWebView';
import type { CustomH5Props } from './customH5Records';
import { useOnce } from './useOnce';

const TAG = 'CustomH5';

async function tellClosed(onClosed: CustomH5Props['onClosed']): Promise<void> {
  try {
    await onClosed?.({ closed: true });
  } catch (error) {
    KivLog.w(TAG, `关闭回调失败：${error}`);
  }
}

/** The ways out: back in the page as far as it has a history, then out of the screen. */
export function useCustomH5BackHandlers(onClosed: CustomH5Props['onClosed']) {
  const page = useRef<KivMiniAppWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);

  const closePage = useClosePage();
  const onClose = useOnce(() => void clearPageCookies(TAG).then(closePage));
  // It also closes by itself, when nobody can be signed in.
  useRouteClosed(() => void tellClosed(onClosed));
  const goBackOrClose = () => {
    if (page.current?.isCanGoBack()) webView.current?.goBack();
    else onClose();
  };
  useSwipeBack(() => {
    goBackOrClose();
    return true;
  });
  // The page has the key first; without one, or when it leaves the key alone, the screen closes.
  useBackKey(() => {
    onClose();
    return true;
  });
  return { page, webView, onClose, goBackOrClose };
}
