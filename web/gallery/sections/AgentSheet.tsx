/*
 * Shows the assistant's mini-app and the alert that offers sharing, each opened by a button. The
 * mini-app's page is the string below, installed on the device when the section mounts; its
 * buttons talk to the application through messages.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { KivModal } from '#/components/common/older/KivModal';
import { useCommonStyles } from '#/components/common/styles';
import { MirekMiniApp, mirek_ma_uuid } from '#/features/miniapp/agent/MirekMiniApp';
import { dispatch } from '#/shell/store';
import { installMiniApp } from '../installMiniApp';

/**
 * Each message is JSON with a functionId and its params. `tell('close')` sends only
 * {"functionId":"close"}, since JSON leaves out undefined values.
 */
const page = `<!doctype html><meta name="viewport" content="width=device-width">
<style>body { font: 16px/24px 'Segoe UI', sans-serif; margin: 16px; color: #262626; background: #f1f1f1 }
p { max-width: 80%; padding: 8px 12px; border-radius: 8px; background: #fff }
p.own { margin-left: auto; width: max-content; background: #262626; color: #fff }
button { font: inherit; margin-right: 8px }</style>
<p>需要查商品，还是看今天的销售额？</p><p class="own">今天卖了几台冰箱？</p><p>冰箱 3 台，共 12,897 元</p>
<script>
  const tell = (functionId, params) => KivWebView.postMessage(JSON.stringify({ functionId, params }));
</script>
<button onclick="tell('mirek', { isExpanded: true })">展开</button><button onclick="tell('close')">关闭</button>`;

const askToShare = () =>
  KivModal.show({
    type: 'alert',
    title: '海报已保存',
    shareButton: true,
    onPressOkClose: true,
    onPressMaskClose: true,
  });
/**
 * Visibility is kept in the store, so opening is a dispatch and not a state of this section.
 */
const open = () => void dispatch({ type: 'MirekMiniApp/setIsVisible', isVisible: true });

export default function AgentSheet() {
  const s = useCommonStyles();
  const [isInstalled, setInstalled] = useState(false);
  // Runs once for each mount. The button stays disabled until the page is installed; a failure is
  // logged and leaves it so.
  useEffect(() => {
    installMiniApp(mirek_ma_uuid, page).then(() => setInstalled(true), console.error);
  }, []);
  return (
    <View style={[s.bgColorWhite, s.p12, { height: 844, gap: 12 }]}>
      <KivButton kind="second" title="AI 助手" disabled={!isInstalled} onPress={open} />
      <KivButton kind="second" title="分享提示" onPress={askToShare} />
      <MirekMiniApp />
    </View>
  );
}
