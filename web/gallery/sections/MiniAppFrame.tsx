/*
 * Shows a mini app frame running a small page, two error pages and a modal. The page is installed
 * under a uid first, and the frame is mounted only after that has succeeded. The frame's
 * actionsPop unmounts it, and nothing here opens it again until the section itself is mounted
 * anew. The modal's actions and its close request all run the same hide.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { useCommonStyles } from '#/components/styles';
import { KivMiniApp } from '#/features/miniapp/frame/KivMiniApp';
import { KivModal } from '#/features/miniapp/frame/KivModal';
import { PageError } from '#/features/miniapp/webview/PageStates';
import { installMiniApp } from '../installMiniApp';

/**
 * Used both to install the page and in maInfo, so the frame asks for the very page that was
 * installed.
 */
const uid = 'gallery';
/**
 * The buttons push and pop browser history, which gives the frame a page with somewhere to go back
 * to. The script writes its text once on load, so the hash it shows is the one the page was opened
 * with. Within this module the name hides the browser's global document.
 */
const document = `<!doctype html><meta name="viewport" content="width=device-width">
<style>body { font: 16px/24px 'Segoe UI', sans-serif; padding: 12px; color: #262626 } button { font: inherit }</style>
<h3>今日任务</h3><p id="place"></p><button onclick="history.pushState(null, '', '#/detail')">查看详情</button>
<button onclick="history.back()">返回</button>
<script>place.textContent = (window.isInOstra ? '应用内打开 ' : '浏览器打开 ') + location.hash</script>`;

export default function MiniAppFrame() {
  const s = useCommonStyles();
  // Stays false while the install runs and also when it fails; the box then remains empty and the
  // error goes to the console.
  const [isInstalled, setInstalled] = useState(false);
  const [isOpen, setOpen] = useState(true);
  const [hasModal, setModal] = useState(false);
  const hide = () => setModal(false);
  // The empty dependency list ties the install to mounting, so opening the modal or closing the
  // frame doesn't repeat it.
  useEffect(() => {
    installMiniApp(uid, document).then(() => setInstalled(true), console.error);
  }, []);
  return (
    <View style={[s.bgColorGray, { gap: 12 }]}>
      <View style={{ height: 240 }}>
        {isInstalled && isOpen && (
          <KivMiniApp maInfo={{ uid, path: 'tasks' }} basePageConfig={{ actionsPop: () => setOpen(false) }} />
        )}
      </View>
      <View style={{ height: 320 }}>
        <PageError problem={{ text: '应用已下线', isFinal: true }} onRetry={() => {}} onClose={() => {}} />
      </View>
      <View style={{ height: 320 }}>
        <PageError
          problem={{ text: '网页打不开', detail: 'net::ERR_CONNECTION_REFUSED' }}
          onRetry={() => {}}
          onClose={() => {}}
        />
      </View>
      <KivButton kind="second" title="打开对话框" onPress={() => setModal(true)} />
      <KivModal
        visible={hasModal}
        content="提交后不能修改"
        actions={[
          { title: '取消', onPress: hide },
          { title: '提交', onPress: hide },
        ]}
        onRequestClose={hide}
      />
    </View>
  );
}
