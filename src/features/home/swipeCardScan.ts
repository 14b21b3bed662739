/*
 * Scans an order's code and pays or refunds the order. scanSwipeCard opens the scan page with
 * handleScan as its callback, which expands the code through readCard, compares account and
 * tenant, and then goes to payOrRefund or refuse. The scan page is told not to close by itself, so
 * the outcomes here either close it or restart the scan.
 */
import { StatusBar } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import type { SwipeCard } from '#/features/pay/payModel';
import { ActionType } from '#/features/permissions/permissions';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { ShortDataProcessTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { setSwipingCardPay, setSwipingCardRefund } from '#/shell/tracks/orders';
import { backHomePage } from './homeNavigation';

/** The order behind a scanned code; nothing when it can't be found. */
async function readCard(data: string): Promise<SwipeCard | undefined> {
  const type = ShortDataProcessTypeEnum.deprocess;
  const answer = await dispatch({ type: 'Common/shortDataDecompress', payload: { data, type } });
  // Text is parsed and may throw, which handleScan catches; an object passes as it is, and false
  // or null becomes undefined.
  return (typeof answer === 'string' ? JSON.parse(answer) : answer) || undefined;
}

function payOrRefund(card: SwipeCard): void {
  KivNativeUtil.closeScanPage();
  // 0 is a way to pay, too.
  if ((card.payType ?? '') !== '') {
    setSwipingCardPay({ ...card });
    dispatch({ type: 'Pay/startScanCodePay', payload: card, callback: () => backHomePage(ActionType.popTo) });
  } else {
    setSwipingCardRefund({ ...card });
    dispatch({ type: 'Pay/doVexaPayRefund', payload: card });
  }
}

/** Explains on the scan page why a code doesn't count here. */
function refuse(content: string, onConfirm: () => void, confirmBtnText?: string): void {
  // The first callback belongs to the cancel button and scans again; the second closes the page
  // before it goes on, so that a page it opens isn't covered by the scan page.
  KivNativeUtil.showScanPageDialog(
    { title: t('tips'), content, cancelBtnText: t('konwnDes'), confirmBtnText },
    () => KivNativeUtil.restartScan(),
    () => {
      KivNativeUtil.closeScanPage();
      onConfirm();
    },
  );
}

async function handleScan({ data }: { data: string }): Promise<void> {
  // Noted before the wait. If the staff member has gone elsewhere by the time the answer is there,
  // the card is dropped and nothing is paid or refunded.
  const isStillOnTop = notePage();
  try {
    const card = await readCard(data);
    if (!isStillOnTop()) return KivNativeUtil.closeScanPage();
    const { pin } = getStore().getState().Common.userInfo;
    // A code may hold it as a number.
    const isOwnTenant = String(card?.tenantId) === String(Global.identityInfo.tenantRelations.techTenantId);
    // The missing card has to come first, since the branches after it read the card. The account
    // goes before the tenant: a card that differs in both gets the message about the account, with
    // the way to PersonalCenter.
    if (!card) KivNativeUtil.restartScan();
    else if (card.shopGuidePin !== pin) {
      const changeAccount = () => Actions.push({ routeName: 'PersonalCenter' });
      refuse(t('differentLoginAccounts'), changeAccount, t('switchAccount'));
    } else if (isOwnTenant) payOrRefund(card);
    else refuse(t('differentTenantId'), () => {});
  } catch {
    KivNativeUtil.closeScanPage();
    toast(t('scanExceptionRescan'));
  }
}

/** Scans the code on the customer's side of a terminal and pays or refunds its order. */
export function scanSwipeCard(): void {
  StatusBar.setBarStyle('dark-content');
  dispatch({
    type: 'Common/toScanPage',
    payload: { hideDownBtn: true, autoCloseNativeScanPage: false, tipText: t('scanQRCodeOnDualScreen') },
    scanCallback: handleScan,
  });
}
