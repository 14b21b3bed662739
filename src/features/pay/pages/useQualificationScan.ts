import { useEffect, useState } from 'react';
import { KivDialog } from '#/components/common/KivDialog';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { PayPageInfo } from '../records';
import { buildPosCashierPayTip } from './payTip';
import { isTakeable } from './qualificationCode';

/** The host opens its scan page again only some time after it has closed, in ms. */
const REOPENING = 800;

type OnConfirm = (code: string) => void;

/** Gets a code that entitles the customer to a way to pay. Nothing is confirmed when the user gives up. */
export function useQualificationScan() {
  const [flow] = useState(newFlow);
  useEffect(() => {
    flow.open();
    return flow.close;
  }, [flow]);
  return flow.operations;
}

function newFlow() {
  let isOpen = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function scanOnTerminal(payInfo: PayPageInfo, onConfirm: OnConfirm): Promise<void> {
    const restart = () => void KivNativeUtil.restartScan();
    const take = (code: string) => {
      void KivNativeUtil.closeScanPage();
      clearTimeout(timer);
      timer = setTimeout(() => isOpen && onConfirm(code), REOPENING);
    };
    await KivNativeUtil.openScanPage({
      title: t('scanQualificationCode'),
      tipText: t('scanQualificationCodeTip'),
      showDownTip: true,
      downTipText: buildPosCashierPayTip(payInfo),
      showFooter: true,
      hideBtn: false,
      btnText: t('manualInput'),
      placeholderText: t('inputQualificationCode'),
    });
    KivNativeUtil.onReceiveScanMessage(({ type, result }) => {
      if (type !== 'scanData') return;
      const code = result?.data ?? '';
      if (!isTakeable(code)) restart();
      else if (result?.isManualInput) take(code);
      else void KivNativeUtil.showScanPageDialog(questionAbout(code), restart, () => take(code));
    });
  }

  function startQualificationFlow(payInfo: PayPageInfo, onConfirm: OnConfirm): void {
    KivDialog.show({
      titleText: t('scanQualificationCode'),
      contentText: t('qualificationCodeTipContent'),
      cancelText: t('cancel'),
      confirmText: t('goToScan'),
      onClose: KivDialog.hide,
      onConfirm() {
        KivDialog.hide();
        if (!isOpen) return;
        if (Global.isPosDevice) void scanOnTerminal(payInfo, onConfirm);
        else Actions.push({ routeName: 'QualificationScanPage', props: { payInfo, onConfirm } });
      },
    });
  }

  return {
    operations: { startQualificationFlow },
    open() {
      isOpen = true;
    },
    close() {
      isOpen = false;
      clearTimeout(timer);
    },
  };
}

const questionAbout = (code: string) => ({
  title: t('scanCodeSuccess'),
  content: `${t('qualificationCodeLabel')}${code}`,
  cancelBtnText: t('cancel'),
  confirmBtnText: t('qualificationGoCheckout'),
});
