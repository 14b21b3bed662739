/*
 * Shows a mini-app in a sheet over a dimmed screen, driven by the CommonHalfMiniAppPanel state in
 * the store. The state's visibility flag opens the sheet, and its extras say which mini-app to
 * load. The page inside fixes its identity on mount, while the sheet around it follows the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { useColors } from '#/components/styles';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { dispatch, useSelect } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';
import { BackKeyEnd } from '../BackKeyEnd';
import type { MiniAppMessage } from '../bridge/messages';
import { CustomFunctionIdEnum } from '../container/functionIds';
import { KivMiniAppWebView } from '../KivMiniAppWebView';
import { useSheetPage } from '../useSheetPage';

/**
 * Only lowers the flag; extrasInfo stays as it was.
 */
const close = () => void dispatch({ type: 'CommonHalfMiniAppPanel/setPanelVisible', panelVisible: false });

function hear(data: string): void {
  // Text that holds no record leaves functionId undefined and ends in the warning below.
  const { functionId } = parseRecord<MiniAppMessage>(data) ?? {};
  // Nothing swipes a panel away: the name of the page's own answer to a swipe is of no use here.
  if (functionId === CustomFunctionIdEnum.listenAppSlidePop) return;
  KivLog.w('CommonHalfMiniAppPanel', `${functionId}方法承载页不支持`);
}

function Page() {
  const { extras = {} } = useSelect((state) => state.CommonHalfMiniAppPanel.extrasInfo);
  const screenHeight = useSelect((state) => state.commonModelStyles.screenHeight);
  // Gets the current extras, unlike the state below, so props made from them may change while the
  // same mini-app stays open.
  const { props } = useSheetPage(extras, close);
  // What is open stays, whatever is asked for meanwhile.
  const [{ targetUuid, uriParams }] = useState(extras);
  // Read once as well: a change of tenant does not reach a page that is already open.
  const [encryptedParams] = useState({ tenantId: Global.identityInfo.currTenant });
  // Stands below the hooks, which must run on every render in the same order.
  if (!targetUuid && !props.source) return null;
  // encryptedParams follows the spread and so replaces an entry of that name in uriParams. With a
  // screen height of 800 the keyboard offset is 240.
  return (
    <KivMiniAppWebView
      {...props}
      miniAppUid={targetUuid}
      uriParams={{ ...uriParams, encryptedParams }}
      keyboardAvoidingViewProps={{ enabled: isANDROID, keyboardVerticalOffset: 0.3 * screenHeight }}
      onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
    />
  );
}

/** A mini-app over the lower part of the screen. Only the mini-app itself closes it, or the end of the login. */
export function CommonHalfMiniAppPanel() {
  const { page } = useColors();
  const panelVisible = useSelect((state) => state.CommonHalfMiniAppPanel.panelVisible);
  const metrics = useSelect((state) => state.commonModelStyles);
  const isPlaced = useIsPlaced();

  const { width, screenHeight: height, bottomBarHeight: paddingBottom } = metrics;
  return (
    <KivActionPanel
      visible={panelVisible && isPlaced}
      commonModelStyles={metrics}
      detail={
        <View style={[styles.screen, { width, height }]}>
          <View style={[styles.sheet, { backgroundColor: page, paddingBottom }]}>
            <BackKeyEnd />
            <Page />
          </View>
        </View>
      }
    />
  );
}

/**
 * The sheet takes 73% of the height, 584 of 800, and the dimmed backdrop shows above it.
 */
const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: { height: '73%', borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
});
