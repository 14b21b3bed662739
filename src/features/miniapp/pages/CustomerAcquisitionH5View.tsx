/*
 * Runs a customer call inside the web page of the calling service, which gets the call's data by
 * script and not in its address. Once the page has loaded, the close button and the back key
 * inject a script with the call's uuid and leave it to the page to ask for closing; before that,
 * or after a load error, they close the screen at once. A mask covers the page while it loads, and
 * the cache is cleared as the screen goes away.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView } from '#/components/webView/KivWebView';
import { ownOriginOf } from '#/components/webView/ownPages';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { callingPage, isPrdEnv } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import { useSelect } from '#/shell/store';
import { type CustomerCall, endScript, startScript } from './callScripts';
import { useOnce } from './useOnce';

/**
 * The layout parameter is added only when neither flag holds, so production gets the plain address
 * on each platform, and iOS gets it in each environment.
 */
const address = isPrdEnv || isIOS ? callingPage : `${callingPage}/?layout=glass`;

/** Calls a customer, whose number stays hidden, through the page of the calling service. */
export default function CustomerAcquisitionH5View(call: CustomerCall) {
  const s = useStyles();
  const { card } = useColors();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const { pin } = useSelect((state) => state.Common.userInfo);
  // Both scripts and mediaOrigin take this one value, so they can't disagree about the page they
  // are meant for.
  const origin = ownOriginOf(address) ?? '';
  // Built on the first render only, so a later change of the pin or the props doesn't alter the
  // script of a call that is under way.
  const [script] = useState(() => startScript(origin, call, pin));
  const [isMasked, setMasked] = useState(true);
  const webView = useRef<HostWebViewHandle>(null);
  const isThere = useRef(false);
  // Wrapped in useOnce because the button, the back key and the page itself can each ask for
  // closing.
  const close = useOnce(useClosePage());

  // Other effects end once the web view has gone, which then can't forget any more.
  useLayoutEffect(() => {
    // Only the ref object is kept here. Its current is read in the clean-up, since the web view
    // may be set or replaced after this effect has run.
    const view = webView;
    return () => view.current?.clearCache(true);
  }, []);

  // The page hangs up first, and then closes. One that never came has nothing to end.
  const askToClose = () => {
    if (isThere.current) webView.current?.injectJavaScript(endScript(origin, call.uuid));
    else close();
  };

  return (
    <PageContainer hideNavigationBar title="Zidaved5" style={{ backgroundColor: card }}>
      <View style={{ height: statusBarHeight, backgroundColor: card }} />
      <View style={s.flex1}>
        <KivWebView
          source={{ uri: address }}
          androidPhysicalBack
          onAndroidPhysicalBack={askToClose}
          listenKeyboard
          bundleBridgeUtilEnable
          disableDefaultErrorHandle
          extendJavaScript={script}
          mediaOrigin={origin}
          mediaPlaybackRequiresUserAction={false}
          allowsInlineMediaPlayback
          domStorageEnabled
          javaScriptEnabled
          javaScriptCanOpenWindowsAutomatically
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onLoad={() => {
            isThere.current = true;
          }}
          onError={() => {
            // After a failed load no page is there to hang up, so the next press closes the screen
            // directly instead of injecting a script that nobody answers.
            isThere.current = false;
            KivLog.w('CustomerAcquisitionH5', '页面加载失败');
          }}
          onNavigationStateChange={({ url, loading }) => {
            // Only the calling page moves the mask: it returns while that page loads and lifts
            // when loading ends. A navigation to any other address leaves it as it was.
            if (url?.startsWith(callingPage)) setMasked(loading);
          }}
          onClose={close}
        />
        {isMasked && <View style={s.mask} />}
        <KivTouchableOpacity role="button" aria-label={t('close')} hitSlop={12} style={s.close} onPress={askToClose}>
          <Picture source={closeIcon} size={20} color="#FFFFFF" />
        </KivTouchableOpacity>
      </View>
    </PageContainer>
  );
}

/**
 * The close button comes after the mask in the tree, so it stays on top and can be pressed while
 * the page is still covered.
 */
const useStyles = makeStyles(() => ({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  close: { position: 'absolute', top: 16, right: 16 },
}));
