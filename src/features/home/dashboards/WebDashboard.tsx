/*
 * Shows a mini-app as a tab and joins it to the app around it. The way back, by swipe or Android
 * key, goes through the page's own history first and pops the route when none is left, unless the
 * page has taken over the swipe. A close request from the page pops without stepping back.
 * Messages arrive as text at `hear`, which switches tabs, remembers the page's swipe function or
 * looks up the caller's `answers`. These paths share the two view refs and the closing flag.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { loggable } from '#/components/webView/loggable';
import { pageCall } from '#/components/webView/pageScripts';
import { getSharedBaseInfo } from '#/features/miniapp/bridge/baseInfo';
import type { MiniAppMessage } from '#/features/miniapp/bridge/messages';
import { platform } from '#/features/miniapp/bridge/platform';
import { KivMiniAppWebView, type KivMiniAppWebViewHandle } from '#/features/miniapp/KivMiniAppWebView';
import { ActionType } from '#/features/permissions/permissions';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { isNewHomeEnabled } from '#/shell/edition';
import { footerMenuTypeEnum, homePageEnum } from '#/shell/footerMenu';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { ma_from_page_enum } from '#/shell/miniApps';
import { isANDROID } from '#/shell/platform';
import { getStore, useSelect } from '#/shell/store';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { isRecord, parseRecord } from '#/shell/utils/records';
import { backHomePage } from '../homeNavigation';

/** What the page asks for, by function id. */
export type DashboardAnswers = Readonly<Record<string, (params: Record<string, unknown>) => void>>;

interface Props {
  /** Route of the screen, which its log lines name too. */
  name: string;
  miniAppUid: string;
  /** Values for the page, in its address. */
  uriParams?: Record<string, unknown>;
  /** The route inside the mini-app. */
  path?: string;
  /** Where the tab was opened from, a `ma_from_page_enum` value as a rule. */
  fromPage?: string;
  /** An address to load in place of the mini-app. */
  debugUri?: string | null;
  /** Beside what every dashboard answers. */
  answers?: DashboardAnswers;
}

/** A gesture, a key and the page itself may all close a tab at the same moment, in ms. */
const CLOSING_TIME = 300;

function getBaseInfo(): object {
  const { userInfo, shopInfo } = getStore().getState().Common;
  const shared = getSharedBaseInfo();
  // The shared info is spread first, so the tab's own values win. `extra` and `userInfo` are
  // spread again inside, since plain assignment would lose their other shared fields. The pin
  // comes from the store, else from the login info.
  return {
    ...shared,
    extra: { ...shared.extra, systemInfo: { platformOS: platform, platformVersion: Platform.Version } },
    userInfo: { ...shared.userInfo, pin: userInfo.pin || Global.vexaLoginInfo.pin || '' },
    shopInfo,
    homeTemplateCode: Global.homeTemplateCode,
    siteCode: Global.siteCode,
    fromPage: 'bottomTab',
  };
}

/** A tab of the new home that a mini-app fills. */
export function WebDashboard(props: Props) {
  const { name, miniAppUid, uriParams, path, fromPage = ma_from_page_enum.HomeView, debugUri, answers = {} } = props;
  const { card } = useColors();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  // Read straight from the context, so the tab also renders outside a navigator; `screen` is then
  // undefined and the tab counts as in front.
  const screen = useContext(NavigationContext);
  const page = useRef<KivMiniAppWebViewHandle>(null);
  const webView = useRef<HostWebViewHandle>(null);
  const [swipeFunction, setSwipeFunction] = useState('');
  // Read once on mount: the params keep the tenant that the tab was opened with.
  const [encryptedParams] = useState(() => ({ tenantId: Global.identityInfo.currTenant }));

  const isClosing = useRef(false);
  // A ref changes at once, where state would wait for a render and let a second close through.
  // Closes at 0 and 100 ms pop once, and one at 400 ms pops again; an ignored close does not
  // lengthen the wait.
  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    setTimeout(() => {
      isClosing.current = false;
    }, CLOSING_TIME);
    Actions.pop();
  };
  const stepBack = () => {
    if (page.current?.isCanGoBack()) webView.current?.goBack();
    else close();
  };
  // Once the page has named a function by `listenAppSlidePop`, a swipe only calls that function
  // and leaves the rest to the page. The Android key does not take this way: it goes to `stepBack`
  // directly.
  useSwipeBack(() => {
    if (swipeFunction) webView.current?.injectJavaScript(pageCall(swipeFunction) ?? '');
    else stepBack();
    return true;
  });

  // The ids handled here come before `answers`, so a caller cannot replace them. `Object.hasOwn`
  // keeps an id such as `toString` from reaching an inherited method, and params that are not a
  // record become an empty one.
  const hear = (text: string) => {
    const { functionId, params } = parseRecord<MiniAppMessage>(text) ?? {};
    if (!functionId) return;
    if (functionId === 'listenAppSlidePop') setSwipeFunction(String(params ?? ''));
    else if (functionId === 'jumpBackHome') {
      // What lies above the tab by now is not for its page to close.
      if (screen?.isFocused() === false) return;
      EventEmitter.emit(eventNameList.switchTab, { type: footerMenuTypeEnum.HOME, pageRoute: homePageEnum.DEFAULT });
    } else if (Object.hasOwn(answers, functionId)) answers[functionId]?.(isRecord(params) ? params : {});
    else KivLog.w(name, `${functionId}方法承载页不支持`);
  };

  // In the page's params, `fromPage` and `encryptedParams` follow the spread, so equal names in
  // the caller's `uriParams` lose.
  return (
    <PageContainer hideNavigationBar hasBottomTabBar={isNewHomeEnabled()} style={{ backgroundColor: card }}>
      <View style={{ height: statusBarHeight }} />
      <KivMiniAppWebView
        ref={page}
        miniAppUid={miniAppUid}
        source={debugUri ? { uri: debugUri } : undefined}
        path={path}
        uriParams={{ ...uriParams, fromPage, encryptedParams }}
        textZoom={100}
        listenKeyboard
        keyboardAvoidingViewProps={{ enabled: isANDROID }}
        getInnerWebViewRef={(inner) => {
          webView.current = inner;
        }}
        getBaseInfo={getBaseInfo}
        androidPhysicalBack
        onAndroidPhysicalBack={stepBack}
        onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        onClose={close}
        onContentProcessDidTerminate={() => backHomePage(ActionType.replace)}
        onError={({ nativeEvent }) => KivLog.e(`${name}-OnError`, loggable(JSON.stringify(nativeEvent)))}
      />
    </PageContainer>
  );
}
