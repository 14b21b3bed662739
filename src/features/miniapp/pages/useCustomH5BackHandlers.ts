import { useRef } from 'react';
import type { HostWebViewHandle } from '#/components/common/HostWebView';
import { clearCookies } from '#/host/network';
import { Actions } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import type { KivMiniAppWebViewHandle } from '../webview/KivMiniAppWebView';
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

  const close = async () => {
    if (isANDROID) await clearCookies().catch((error) => KivLog.w(TAG, `清除 cookie 失败：${error}`));
    Actions.pop();
    // The opener hears of it once the screen is gone.
    setTimeout(() => void tellClosed(onClosed), 0);
  };
  const onClose = useOnce(() => void close());
  const goBackOrClose = () => {
    if (page.current?.isCanGoBack()) webView.current?.goBack();
    else onClose();
  };
  return { page, webView, onClose, goBackOrClose };
}
