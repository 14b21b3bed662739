/*
 * Shows the binding page in a web view and waits for the platform to lead to the result page.
 * `useBindingPage` supplies the address to load and the way to close. The load of the result page
 * is held and its address goes to `takeResult`, which stores the binding and then closes. Until
 * then `answer` replies to messages from the page.
 */
import { useEffect, useRef, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import type { WebViewMessageEvent } from '#/components/webView/pageMessages';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { getStatusBarHeight } from '#/shell/utils';
import { parseRecord } from '#/shell/utils/records';
import { takeBinding } from './takeBinding';
import { useBindingPage } from './useBindingPage';

interface Props {
  /** The page for binding an account; empty shows nothing. */
  authUrl: string;
  /** Called once, whichever way the screen is left. */
  onClose?: () => void;
}

/** The platform leads there when it is done. */
const RESULT_PAGE = 'allianceTransferPage';

/** The platform's page on which staff bind their affiliate account. */
export default function CpsAuthH5View({ authUrl, onClose }: Props) {
  const { card } = useColors();
  // Two handles are needed: this one answers messages and knows whether there is history, while
  // `webView` does the going back. Android's back button uses that history first and closes the
  // screen when there is none.
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const [hasResult, setHasResult] = useState(false);
  const { uri, close } = useBindingPage(authUrl, onClose);

  // The cleanup also runs on unmount, so the loading sign goes away even if the screen is left
  // before the binding is stored.
  useEffect(() => {
    if (!hasResult) return;
    KivLoading.show();
    return KivLoading.hide;
  }, [hasResult]);

  const answer = ({ nativeEvent: { data } }: WebViewMessageEvent) => {
    // A message that cannot be parsed becomes an empty record and ends in the warning below.
    const { functionId, callbackId } = parseRecord<{ functionId?: string; callbackId?: string }>(data) ?? {};
    if (functionId === 'getLoginInfo') {
      const { token } = Global;
      page.current?.doCallback(callbackId, { token, source: 'Selvo', statusBarHeight: getStatusBarHeight() });
    } else AppLog.w('CpsAuthH5', `Unsupported functionId: ${functionId}`);
  };

  const takeResult = async (address: string) => {
    // A result is taken once. Setting the flag also clears `heldPart`, so no further load is held.
    if (hasResult) return;
    setHasResult(true);
    // Awaited, so that the page closes after the binding has been dealt with.
    await takeBinding(address);
    void close();
  };

  return (
    <PageContainer title={t('cpsAuthH5Title')} leftFunc={close} style={{ backgroundColor: card }}>
      {uri !== '' && (
        <KivWebView
          ref={page}
          source={{ uri }}
          androidPhysicalBack
          onAndroidPhysicalBack={() => (page.current?.canGoBack ? webView.current?.goBack() : close())}
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          heldPart={hasResult ? undefined : RESULT_PAGE}
          onHeldLoad={({ nativeEvent }) => takeResult(nativeEvent.url)}
          onOtherMessage={answer}
          onClose={close}
        />
      )}
    </PageContainer>
  );
}
