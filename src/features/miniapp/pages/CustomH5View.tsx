/*
 * Shows a foreign web page in a frame of the application's own. Separate hooks build the address,
 * keep the look of the status bar, and own the web view refs with the ways back, so the title bar,
 * the close bar and the back key share the same handlers. What the page posts arrives as JSON text
 * in hear, which acts on two names for closing and one for the status bar, and logs other names.
 * On a POS device the screen pops itself and renders nothing.
 */
import { useEffect, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { useWhenOnTop } from '#/components/webView/useWhenOnTop';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { backToWork } from '#/shell/openHome';
import { isANDROID } from '#/shell/platform';
import { useSelect } from '#/shell/store';
import { isRecord } from '#/shell/utils/records';
import { CloseBar } from '../container/CloseBar';
import { KivMiniAppWebView } from '../KivMiniAppWebView';
import { CUSTOM_H5_FUNCTION_ID, CUSTOM_H5_UA_SUFFIX, type CustomH5Props } from './customH5Records';
import { useCustomH5BackHandlers } from './useCustomH5BackHandlers';
import { useCustomH5StatusBar } from './useCustomH5StatusBar';
import { useCustomH5Url } from './useCustomH5Url';

const TAG = 'CustomH5';

/** A web page of somebody else. It may close itself and colour the bar above it, nothing more. */
export default function CustomH5View({ extras: given, onClosed }: CustomH5Props) {
  // Keeps the first extras for as long as the screen lives, so its settings don't change with a
  // new prop. Only the address hook gets the current one.
  const [extras] = useState(given ?? {});
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const uri = useCustomH5Url(given ?? extras, statusBarHeight);
  const { needStatusBarArea, statusBar, handleSetStatusBar } = useCustomH5StatusBar(extras);
  const { page, webView, onClose, goBackOrClose } = useCustomH5BackHandlers(onClosed);
  const whenOnTop = useWhenOnTop();
  const { backgroundColor, barStyle } = statusBar;
  const color = barStyle === 'light-content' ? '#FFFFFF' : '#262626';
  // Each flag counts only with its exact value, so extras that mention neither keep the bar.
  const hidesBar = extras.hideCustomH5NavigationBar === true || extras.needNavigationBar === false;

  useEffect(() => {
    // Nothing is shown there that could lead back.
    if (Global.isPosDevice) Actions.pop();
  }, []);
  // Stands below the hooks, since React needs the same hooks in the same order at each render, and
  // above the view, so that no web view is created.
  if (Global.isPosDevice) return null;

  // Takes messages from onMessage and onForeignMessage alike. Text that isn't JSON is logged and
  // leaves message undefined, which the record check then drops.
  const hear = (text: string) => {
    if (!text) return;
    let message: unknown;
    try {
      message = JSON.parse(text);
    } catch (error) {
      KivLog.w(TAG, `非法 message 格式：${error}`);
    }
    // Valid JSON can still be null or a bare number, so the shape is checked before functionId is
    // read.
    if (!isRecord(message) || !message.functionId) return;
    const { functionId, params } = message;
    const { close, legacyClose, setStatusBar } = CUSTOM_H5_FUNCTION_ID;
    // The page can ask to close while another screen lies above this one, so whenOnTop holds the
    // closing back until then. The buttons call onClose directly, as they can be pressed only
    // while they are visible.
    if (functionId === close || functionId === legacyClose) whenOnTop(onClose);
    else if (functionId === setStatusBar) handleSetStatusBar(params);
    else KivLog.w(TAG, `${functionId} 方法承载页不支持`);
  };

  // With the navigation bar hidden, a strip of the status bar's height carries its colour, unless
  // needStatusBarArea is set. An empty uri leaves out the web view but keeps the frame.
  return (
    <PageContainer
      title={extras.title}
      titleStyle={{ color }}
      hideNavigationBar={hidesBar}
      navigationBarStyle={{ backgroundColor }}
      leftFunc={extras.leftFuncDirectClose ? onClose : goBackOrClose}
      style={{ backgroundColor: '#FFFFFF' }}
    >
      <StatusBar {...statusBar} />
      {hidesBar && !needStatusBarArea && <View style={{ height: statusBarHeight, backgroundColor }} />}
      {hidesBar && extras.needCloseNavBar && (
        <CloseBar color={color} backgroundColor={backgroundColor} onBack={goBackOrClose} onClose={onClose} />
      )}
      {uri !== '' && (
        <KivMiniAppWebView
          ref={page}
          source={{ uri }}
          enableVexaLoginJumpToken
          applicationNameForUserAgent={CUSTOM_H5_UA_SUFFIX}
          androidPhysicalBack={extras.androidPhysicalBackEnable !== false}
          onAndroidPhysicalBack={goBackOrClose}
          cacheEnabled={extras.cacheEnabled ?? true}
          listenKeyboard={extras.listenKeyboard}
          uriParamsEncodeDisable={extras.uriParamsEncodeDisable}
          textZoom={100}
          keyboardAvoidingViewProps={{ enabled: isANDROID }}
          getInnerWebViewRef={(inner) => {
            webView.current = inner;
          }}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
          onForeignMessage={hear}
          onClose={onClose}
          onContentProcessDidTerminate={backToWork}
        />
      )}
    </PageContainer>
  );
}
