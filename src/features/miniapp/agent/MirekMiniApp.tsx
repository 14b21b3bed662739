/*
 * Shows the agent's mini-app in a sheet that covers 70% of the screen until it is expanded. The
 * store's flag controls visibility, and closing goes through a dispatch. A drag or a message from
 * the page expands the sheet, and expansion is local state that only goes from small to full.
 * Messages arrive as JSON text in hear, while calls to the page go out through page.call.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { type GestureResponderEvent, Keyboard, StyleSheet, View } from 'react-native';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { mirek_ma_uuid } from '#/shell/miniApps';
import { isANDROID } from '#/shell/platform';
import { dispatch, useSelect } from '#/shell/store';
import { isRecord, parseRecord } from '#/shell/utils/records';
import { BackKeyEnd } from '../BackKeyEnd';
import type { MiniAppMessage } from '../bridge/messages';
import { CustomFunctionIdEnum } from '../container/functionIds';
import type { MiniAppExtras } from '../container/miniAppProps';
import { jumpToOtherPage } from '../jumpToOtherPage';
import { KivMiniAppWebView } from '../KivMiniAppWebView';
import { useSheetPage } from '../useSheetPage';

/** The part of the screen that stays free above the sheet until it is expanded. */
const FREE = 0.3;

const close = () => void dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: false });

/**
 * encryptedParams is spread after the caller's uriParams and wins over a field of the same name.
 * The token is added as code only when needToken is set, since spreading a falsy value adds
 * nothing.
 */
function getUriParams({ uriParams, needToken }: MiniAppExtras): Record<string, unknown> {
  const encryptedParams = { tenantId: Global.identityInfo.currTenant };
  return { ...uriParams, encryptedParams, ...(needToken && { code: Global.token }) };
}

interface Props {
  extras?: MiniAppExtras;
}

function Sheet({ extras = {} }: Props) {
  const { page: ground, outline } = useColors();
  const metrics = useSelect((state) => state.commonModelStyles);
  const page = useSheetPage(extras, close);
  // Worked out once for each mounted sheet, so later renders hand the web view the same object
  // even if the token or tenant in Global has changed.
  const [uriParams] = useState(() => getUriParams(extras));
  const [isExpanded, setExpanded] = useState(false);
  const { width, screenHeight, statusBarHeight, bottomBarHeight: paddingBottom } = metrics;

  const drag = ({ nativeEvent }: GestureResponderEvent) => {
    // Expands once the finger is above the small sheet's top edge. On a screen 800 high that edge
    // is at 240: pageY 239 expands, 240 doesn't. The check of isExpanded ignores the moves that
    // follow in the same drag.
    if (isExpanded || nativeEvent.pageY >= FREE * screenHeight) return;
    setExpanded(true);
    page.call('onMirekExpand');
  };
  // As an effect event it reads the current page, though the listener below is added only once.
  const tellHidden = useEffectEvent(() => page.call('onMirekKeyboardDidHide'));
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => tellHidden());
    return () => listener.remove();
  }, []);

  const hear = (text: string) => {
    // Text that yields no record leaves functionId undefined and ends in the warning at the
    // bottom.
    const { functionId, params } = parseRecord<MiniAppMessage>(text) ?? {};
    const fields = isRecord(params) ? params : {};
    if (functionId === 'toBundleRouter') {
      // A missing, empty or non-string name leaves the sheet open and goes nowhere.
      if (typeof fields.routeName !== 'string' || !fields.routeName) return;
      jumpToOtherPage({ routeName: fields.routeName });
      close();
    } else if (functionId === 'mirek') {
      // Only true counts, so the page can enlarge the sheet but not shrink it.
      if (fields.isExpanded === true) setExpanded(true);
    } else if (functionId !== CustomFunctionIdEnum.listenAppSlidePop) {
      // Nothing swipes a sheet away: the name of the page's own answer to a swipe is of no use here.
      KivLog.w('MirekMiniApp', `${functionId}方法承载页不支持`);
    }
  };

  // On a screen 800 high this gives 560 when small and 800 when expanded. The keyboard offset
  // further down is the other 240, because the web view starts that much lower.
  const height = (isExpanded ? 1 : 1 - FREE) * screenHeight;
  return (
    <View style={[styles.screen, { width, height: screenHeight }]}>
      <BackKeyEnd />
      <View
        style={[styles.sheet, !isExpanded && styles.rounded, { height, paddingBottom, backgroundColor: ground }]}
        onStartShouldSetResponder={() => true}
        onResponderMove={drag}
      >
        {isExpanded ? (
          <View style={{ height: statusBarHeight }} />
        ) : (
          <View testID="agentHandle" style={styles.top}>
            <View style={[styles.handle, { backgroundColor: outline }]} />
          </View>
        )}
        <KivMiniAppWebView
          {...page.props}
          miniAppUid={mirek_ma_uuid}
          uriParams={uriParams}
          keyboardAvoidingViewProps={{
            enabled: isANDROID,
            keyboardVerticalOffset: isExpanded ? 0 : FREE * screenHeight,
          }}
          onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        />
      </View>
    </View>
  );
}

/** The AI agent over the lower part of whatever screen is open. */
export function MirekMiniApp({ extras }: Props) {
  const isVisible = useSelect((state) => state.MirekMiniApp.isVisible);
  const metrics = useSelect((state) => state.commonModelStyles);
  // The store's flag is already true when this component is first loaded, so visibility also waits
  // for isPlaced.
  const isPlaced = useIsPlaced();
  return (
    <KivActionPanel
      title={t('aiAgent')}
      visible={isVisible && isPlaced}
      commonModelStyles={metrics}
      detail={<Sheet extras={extras} />}
    />
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  sheet: { overflow: 'hidden' },
  rounded: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  top: { height: 26, alignItems: 'center', justifyContent: 'center' },
  handle: { width: 40, height: 5, borderRadius: 3 },
});
