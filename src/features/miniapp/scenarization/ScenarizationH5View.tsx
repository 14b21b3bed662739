/*
 * Shows a web application full screen and answers the requests it sends. The address is set only
 * once the location gate opens, and the web view exists from then on. Messages from the page go
 * through `answerPage` to the function of that name in `answers`, most of which reply over the
 * `page` handle. A page that dies or fails is loaded again by counting up `visit`, after a pause
 * or when the user confirms the dialog.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { PageContainer } from '#/components/page/PageContainer';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { KivWebView, type KivWebViewHandle } from '#/components/webView/KivWebView';
import { ownOriginOf } from '#/components/webView/ownPages';
import { onlyOn } from '#/components/webView/pageScripts';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { DeviceInfo } from '#/host/DeviceInfo';
import { KivDownloadUtil } from '#/host/KivDownloadUtil';
import { KivNetInfo } from '#/host/KivNetInfo';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { ScenarizationH5Url } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isRecord, parseRecord } from '#/shell/utils/records';
import { findCached } from './cachedResources';
import { choosePictures } from './choosePictures';
import { locationGate } from './locationGate';
import { useNetNotices } from './useNetNotices';

const TAG = '场景化';
/** Before a page that has died loads again, in ms: one that dies at once must not keep the device busy. */
const REVIVAL = 2000;

/**
 * What the page sends as JSON text. Nothing vouches for its form, so each field may be missing.
 */
interface PageRequest {
  functionId?: string;
  params?: unknown;
  callbackId?: string;
}

/**
 * Both values are read at the same time. If one fails the whole fails, and `answerPage` logs it.
 */
async function deviceInfo() {
  const [batteryLevel, netInfo] = await Promise.all([DeviceInfo.getBatteryLevel(), KivNetInfo.getNetInfoOnce()]);
  return { deviceId: Global.deviceId, batteryLevel, netInfo };
}

/** The web application that large screens and the second tablet live in. Nothing closes it. */
export default function ScenarizationH5View() {
  const [targetUrl, setTargetUrl] = useState<string | null>(null);
  /** Counts up to load the page again. */
  const [visit, setVisit] = useState(0);
  // Only `undefined` means that there is no error; the dialog is shown for any other value.
  const [errorMsg, setErrorMsg] = useState<string>();
  const page = useRef<KivWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const closeLock = useRef(false);
  // Tells a page that has died from one that is still starting: `about:blank` counts as a death
  // only after a load has finished.
  const hasLoaded = useRef(false);
  const revival = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A ref, since it is read only when the page asks for a resource; new files need no render.
  const currentCacheDataToWebView = useRef<Record<string, string>>(undefined);
  const whenOnTop = useWhenOnTop();
  const listenNetState = useNetNotices((script) => {
    const origin = ownOriginOf(targetUrl ?? '');
    if (origin) webView.current?.injectJavaScript(onlyOn(origin, script));
  });

  useEffect(() => {
    const gate = locationGate();
    void gate.checkLocation(() => {
      KivLog.i(TAG, `跳转h5：${ScenarizationH5Url}`);
      setTargetUrl(ScenarizationH5Url);
    });
    // Without this, a permission given late or a waiting revival would still act on a screen that
    // is gone.
    return () => {
      gate.close();
      clearTimeout(revival.current);
    };
  }, []);

  // Read again at each focus, so that downloads finished in the meantime are found. If reading
  // fails, the earlier list stays in use. The callback has to stay the same between renders, or
  // the effect would run after each of them.
  useFocusEffect(
    useCallback(() => {
      KivDownloadUtil.getAllCompletedCacheFilesWithoutAppCache().then(
        (files) => {
          currentCacheDataToWebView.current = files;
        },
        (error) => KivLog.w(TAG, `已下载内容读取失败：${error}`),
      );
    }, []),
  );

  // A new `visit` is a new `key`, so the web view is replaced rather than refreshed. The timer is
  // cleared because the user may confirm the dialog while a revival waits, which would load the
  // page a second time. `hasLoaded` starts over with the new view.
  const reload = () => {
    clearTimeout(revival.current);
    hasLoaded.current = false;
    setErrorMsg(undefined);
    setVisit((count) => count + 1);
  };
  // One death may be reported both by the ended process and by `about:blank`. Each report restarts
  // the pause, so a single reload follows.
  const revive = () => {
    clearTimeout(revival.current);
    revival.current = setTimeout(reload, REVIVAL);
  };
  const showError = (text: string) => whenOnTop(() => setErrorMsg(text));

  // The keys are the `functionId`s that the page may use; adding one here is enough to make it
  // callable.
  const answers: Readonly<Record<string, (params: Record<string, unknown>, callbackId?: string) => unknown>> = {
    getDeviceInfo: async (_, callbackId) => page.current?.doCallback(callbackId, await deviceInfo()),
    listenNetState: ({ listenFunctionName }) => listenNetState(String(listenFunctionName ?? '')),
    jumpToMinePage(props) {
      // Pressed twice, it opens once.
      if (getCurrentRouteName().at(-1) !== 'ScenarizationH5') return;
      Actions.push({ routeName: 'PersonalCenterLandscape', props });
    },
    async choosePictures(params, callbackId) {
      try {
        page.current?.doCallback(callbackId, await choosePictures(params), false);
      } catch {
        console.warn('本方法依赖底层实现，当前版本或分支暂不支持');
      }
    },
  };

  const answerPage = async (message: string) => {
    const { functionId = '', params, callbackId } = parseRecord<PageRequest>(message) ?? {};
    // Own keys only: a `functionId` such as `toString` would otherwise find a function that each
    // object inherits.
    if (!Object.hasOwn(answers, functionId)) {
      console.warn(`消息${functionId}不支持`);
      KivLog.w(TAG, `消息${functionId}不支持`);
      return;
    }
    try {
      // Awaited so that the rejection of an asynchronous answer ends in this `catch` as well.
      // Params that aren't a record become an empty one, so answers can take them apart without
      // checking.
      await answers[functionId]?.(isRecord(params) ? params : {}, callbackId);
    } catch (error) {
      KivLog.e(TAG, error);
    }
  };

  return (
    <PageContainer hideNavigationBar>
      {targetUrl && (
        <KivWebView
          key={visit}
          ref={page}
          source={{ uri: targetUrl }}
          androidPhysicalBack
          bundleBridgeUtilEnable
          disableDefaultErrorHandle
          answerCacheable={(address) => findCached(currentCacheDataToWebView.current, address)}
          onInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onOtherMessage={({ nativeEvent }) => answerPage(nativeEvent.data)}
          onLoad={() => {
            hasLoaded.current = true;
          }}
          onNavigationStateChange={({ url }) => {
            if (url === 'about:blank' && hasLoaded.current) revive();
          }}
          onContentProcessDidTerminate={revive}
          onClose={(reason) => {
            // Set at the first call and never released, so only the first wish to close is logged.
            if (closeLock.current) return;
            closeLock.current = true;
            console.log('onClose', reason);
          }}
          onError={({ description }) => showError(description ?? '')}
          onHttpError={({ nativeEvent }) => {
            KivLog.w('KivWebView加载错误', `onHttpError：${JSON.stringify(nativeEvent)}`);
            showError(t('errorCode', [nativeEvent.statusCode]));
          }}
        />
      )}
      <KivDialog2
        show={errorMsg !== undefined}
        onlyConfirm
        titleText={t('errorAccessing')}
        contentText={errorMsg || t('networkError')}
        confirmText={t('reload')}
        onConfirm={reload}
      />
    </PageContainer>
  );
}
