/*
 * Opens toasts, loading, dialogs and an action panel from a row of buttons. All but the panel are
 * called as functions from one table, whose keys are the button titles and also the values of the
 * open parameter. The panel is a component instead, so it needs state here and has its own button.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import { showLoginExpiredDialog } from '#/components/dialog/loginExpiredDialog';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { useCommonStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';

const question = { title: '取消这笔订单？', content: '优惠券会退回顾客账户', cancel: '再想想', confirm: '取消订单' };

/**
 * A new entry gets its button and its address parameter without further changes.
 */
const shows: Record<string, () => void> = {
  toast: () => KivToast.showString('已加入购物车', 2000, 'center'),
  longToast: () => KivToast.showString('库存不足，请减少数量或选择其他门店的同款商品', 2000),
  // Presses are blocked while it shows, and nothing on this page would hide it, so a timer does so
  // after 2000 ms.
  loading() {
    KivLoading.show({ preventPress: true });
    setTimeout(KivLoading.hide, 2000);
  },
  // The shared question is spread in, and confirming does nothing but close the dialog.
  dialog: () => KivDialog.showCommon({ ...question, onConfirm: KivDialog.hide }),
  // The sentence is repeated 30 times to show the dialog with a text of great length.
  notice: () =>
    KivDialog.showCommonOnlyConfirm({
      content: '照片不清晰，请在光线充足处重新拍摄。'.repeat(30),
      showCloseIcon: true,
      onConfirm: KivDialog.hide,
    }),
  // The content is drawn by the caller, so its close and confirm handlers have to hide the dialog
  // themselves.
  ownContent: () =>
    KivDialog.show({
      customRenderContent: () => (
        <KivDialog.Content
          titleText="发现新版本"
          contentText="更新后可继续开单"
          confirmText="立即更新"
          showCloseIcon
          onClose={KivDialog.hide}
          onConfirm={KivDialog.hide}
        />
      ),
    }),
  // Asks the same question as the dialog entry, so the two looks can be compared. Its confirm must
  // hide KivDialog2, not KivDialog.
  largeDialog: () => KivDialog2.showCommon({ ...question, onConfirm: KivDialog2.hide }),
  loginExpired: () => showLoginExpiredDialog(),
};

/** `?open=dialog` shows one of them from the start. */
const opened = new URLSearchParams(location.search).get('open');

export default function Feedback() {
  const s = useCommonStyles();
  const metrics = useSelect((state) => state.commonModelStyles);
  const [showsPanel, setShowsPanel] = useState(false);
  return (
    <View style={[s.bgColorWhite, s.p12, { height: 600 }]}>
      <View style={[s.row, { gap: 12, flexWrap: 'wrap' }]}>
        {Object.entries(shows).map(([name, show]) => (
          <KivButton key={name} kind="second" title={name} isNeedTimeOut={false} onPress={show} />
        ))}
        <KivButton kind="second" title="panel" isNeedTimeOut={false} onPress={() => setShowsPanel(true)} />
      </View>
      <KivActionPanel
        visible={showsPanel}
        commonModelStyles={metrics}
        title="配送方式"
        closeIcon
        closeCallback={() => setShowsPanel(false)}
        onPressMaskClose
        onClose={() => setShowsPanel(false)}
        content={<Text style={[s.fontTitle16, s.p12]}>送货上门</Text>}
      />
    </View>
  );
}

// Runs once, 300 ms after the module loads, not on each render. A name that is not in the table
// does nothing, and that includes panel, which lives in the component's state.
if (opened) setTimeout(() => shows[opened]?.(), 300);
