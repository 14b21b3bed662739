/*
 * Shows a partner's web page in a screen of its own and connects it to the app. usePartnerPage
 * delivers the address with the login later, so until then uri is empty and no web view is
 * mounted. Messages from the page go to answerPartner, which hands a sale on to payWarranty
 * together with the order that was read on the first render.
 */
import X from 'lucide-react-native/icons/x';
import { useRef, useState } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { pageCall } from '#/components/webView/pageScripts';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { backToWork } from '#/shell/openHome';
import { getStore } from '#/shell/store';
import { answerPartner } from './answerPartner';
import { type ChosenWarranty, partnerAddress } from './partnerAddress';
import { payWarranty } from './payWarranty';
import { usePartnerPage } from './usePartnerPage';

interface Props extends ChosenWarranty {
  /** Where to go once it is paid: "CashierOrderList", or else the order list. */
  from?: string;
  /** `listenAndroidBackEnable` leaves Android's back key to the page. */
  extras?: { listenAndroidBackEnable?: boolean };
}

/** The partner's page that sells a warranty for goods of the order on hand. */
export default function ExtendeWarrantyH5Webview({ from, extras, ...chosen }: Props) {
  const s = useCommonStyles();
  // Another order may come to the model while this screen is open.
  const [{ order, target }] = useState(() => {
    const { OrderManage, Common } = getStore().getState();
    const { masterOrderDetail } = OrderManage;
    return { order: masterOrderDetail, target: partnerAddress(chosen, masterOrderDetail, Common.userInfo) };
  });
  // Two handles on one web view: this one answers the page's callbacks and knows whether there is
  // history, the inner one below runs scripts and goes back.
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const hasLoaded = useRef(false);
  const isClosed = useRef(false);

  const close = () => {
    // The page, the back key and a failed login can all ask to close. The flag stops a second pop,
    // and the route check keeps a late call from popping a screen that has since opened above.
    if (isClosed.current || getCurrentRouteInfo()?.routeName !== 'ExtendeWarrantyH5Webview') return;
    isClosed.current = true;
    Actions.pop();
  };
  const { uri, hideMask, onLoad } = usePartnerPage(target, close);

  // With the back key left to the page and the page loaded, the page decides. Otherwise the key
  // goes back in the web view's history, and closes the screen when there is none.
  const pressBack = () => {
    // A page that never came can't say what the key does.
    if (extras?.listenAndroidBackEnable && hasLoaded.current)
      webView.current?.injectJavaScript(pageCall('onAndroidPhysicalBack') ?? '');
    else if (page.current?.canGoBack) webView.current?.goBack();
    else close();
  };

  return (
    <PageContainer title={t('warrantyServicesTitle')} leftIcon={X} style={s.bgColorWhite}>
      {uri !== '' && (
        <KivWebView
          ref={page}
          source={{ uri }}
          androidPhysicalBack
          onAndroidPhysicalBack={pressBack}
          listenKeyboard
          bundleBridgeUtilEnable
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onLoad={() => {
            // Set before anything else on load, as from here on the page can be asked about the
            // back key.
            hasLoaded.current = true;
            onLoad();
          }}
          onError={hideMask}
          onClose={close}
          onContentProcessDidTerminate={backToWork}
          onOtherMessage={({ nativeEvent }) =>
            void answerPartner(
              nativeEvent.data,
              (...answer) => page.current?.doCallback(...answer),
              (sale) => payWarranty(sale, order, from),
            )
          }
        />
      )}
    </PageContainer>
  );
}
