/*
 * Shows the customer service chat in a web view and sends links for other applications out of it.
 * useServiceChat supplies the address, which stays empty until there is one, and gets a callback
 * that closes the screen. A load that the web view holds back goes to openOutside, which asks
 * before it opens the shopping app, refuses schemes that stay inside this application and gives
 * the rest to the system.
 */
import { useRef } from 'react';
import { Linking } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { schemeOf } from '#/components/webView/pageAddress';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { customerService } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { useOnce } from './useOnce';
import { useServiceChat } from './useServiceChat';

/** Schemes that run something in this application, or read its files, instead of opening another one. */
const inside = new Set(['javascript', 'vbscript', 'data', 'blob', 'file', 'content', 'filesystem', 'view-source']);

async function openShoppingApp(url: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch (error) {
    KivLog.w('TolkH5', `打开VexaAPP失败：${error}`);
    toast(t('openVexaAppFailed'), 2000);
  }
  // Stands after the catch, so the dialog goes away whether or not the application opened.
  KivDialog.hide();
}

async function openOutside(url: string): Promise<void> {
  // Checked first, so that these links wait for a confirmation. The return keeps them from being
  // opened a second time further down.
  if (url.startsWith(customerService.shoppingApp)) {
    KivDialog.showCommon({
      title: t('tips'),
      content: t('openVexaApp'),
      onConfirm: () => void openShoppingApp(url),
    });
    return;
  }
  try {
    const scheme = schemeOf(url);
    // Throwing sends a refused link down the same path as a failed openURL, with a log entry and a
    // toast. A link without a scheme is refused too, so '/data/login.db' never reaches the system.
    if (!scheme || inside.has(scheme)) throw new Error('not an application');
    await Linking.openURL(url);
  } catch (error) {
    KivLog.w('TolkH5', `打开其他APP失败：${error}`);
    toast(t('openOtherAppFailed'), 2000);
  }
}

interface Props {
  /** More for the page to know; it wins over the application's own. */
  tolkParams?: Record<string, unknown>;
  title?: string;
}

/** A talk with customer service. */
export default function TolkH5View({ tolkParams, title }: Props) {
  const { card } = useColors();
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const close = useOnce(useClosePage());
  const whenOnTop = useWhenOnTop();
  // A failed login can arrive while another screen lies above the chat. Closing at once could take
  // that screen away instead, so whenOnTop waits until the chat is on top.
  const uri = useServiceChat(tolkParams, () => whenOnTop(close));
  // Shared by the title bar and the swipe. While there is no web view yet, canGoBack is undefined
  // and the screen closes.
  const back = () => {
    if (page.current?.canGoBack) webView.current?.goBack();
    else close();
  };
  useSwipeBack(() => {
    back();
    return true;
  });
  return (
    <PageContainer title={title ?? t('tolkCusService')} leftFunc={back} style={{ backgroundColor: card }}>
      {uri !== '' && (
        <KivWebView
          ref={page}
          source={{ uri }}
          androidPhysicalBack
          holdsOtherApps
          onHeldLoad={({ nativeEvent }) => void openOutside(nativeEvent.url)}
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onClose={close}
        />
      )}
    </PageContainer>
  );
}
