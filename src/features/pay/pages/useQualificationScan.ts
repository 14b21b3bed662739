/*
 * Asks for a qualification code in a dialog and hands the code to onConfirm. A terminal then scans
 * with the host's own page, while other devices push QualificationScanPage with the same callback.
 * Both the dialog and the terminal's scan note the page they started from, and go on only while it
 * is still on top.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { openHostPage } from '#/features/scan/scanPage';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { Global } from '#/shell/Global';
import type { PayPageInfo } from '../payRecords';
import { buildPosCashierPayTip } from './payTip';
import { isTakeable } from './qualificationCode';

/** The host opens its scan page again only some time after it has closed, in ms. */
const REOPENING = 800;

type OnConfirm = (code: string) => void;

async function scanOnTerminal(payInfo: PayPageInfo, onConfirm: OnConfirm): Promise<void> {
  // Noted before the scan page opens, so that a code is dropped when the user has moved on by the
  // time it could be confirmed.
  const isStillOnTop = notePage();
  const restart = () => void KivNativeUtil.restartScan();
  // The pause comes before onConfirm because the next step may open the scan page again, for the
  // payment code.
  const take = async (code: string) => {
    void KivNativeUtil.closeScanPage();
    await wait(REOPENING);
    if (isStillOnTop()) onConfirm(code);
  };
  const options = {
    title: t('scanQualificationCode'),
    tipText: t('scanQualificationCodeTip'),
    showDownTip: true,
    downTipText: buildPosCashierPayTip(payInfo),
    showFooter: true,
    hideBtn: false,
    btnText: t('manualInput'),
    placeholderText: t('inputQualificationCode'),
  };
  await openHostPage(options, ({ type, result }) => {
    if (type !== 'scanData') return;
    const code = result?.data ?? '';
    // isTakeable() has already told the user about a bad code. A typed code is taken at once; a
    // scanned one is shown first, and cancelling scans again.
    if (!isTakeable(code)) restart();
    else if (result?.isManualInput) void take(code);
    else void KivNativeUtil.showScanPageDialog(questionAbout(code), restart, () => void take(code));
  });
}

const questionAbout = (code: string) => ({
  title: t('scanCodeSuccess'),
  content: `${t('qualificationCodeLabel')}${code}`,
  cancelBtnText: t('cancel'),
  confirmBtnText: t('qualificationGoCheckout'),
});

/** Gets a code that entitles the customer to a way to pay. Nothing is confirmed when the user gives up. */
function startQualificationFlow(payInfo: PayPageInfo, onConfirm: OnConfirm): void {
  const isStillOnTop = notePage();
  KivDialog.show({
    titleText: t('scanQualificationCode'),
    contentText: t('qualificationCodeTipContent'),
    cancelText: t('cancel'),
    confirmText: t('goToScan'),
    onClose: KivDialog.hide,
    onConfirm() {
      KivDialog.hide();
      if (!isStillOnTop()) return;
      if (Global.isPosDevice) void scanOnTerminal(payInfo, onConfirm);
      else Actions.push({ routeName: 'QualificationScanPage', props: { payInfo, onConfirm } });
    },
  });
}

/**
 * Created once for the module, so each render gets the same object and it can stand in a
 * dependency list without setting off effects.
 */
const operations = { startQualificationFlow };
export const useQualificationScan = () => operations;
