/*
 * Leads a phone payment from the press to the wait page: payByPhone begins with the qualification
 * flow if the order calls for one, scan opens the scanner, and charge sends the scanned code
 * through confirm. Once that is confirmed the wait page takes over, while a refusal closes a
 * scanner that is still open.
 */
import Banknote from 'lucide-react-native/icons/banknote';
import ScanQrCode from 'lucide-react-native/icons/scan-qr-code';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import type { PayPageProps } from '../payRecords';
import { PayDesk, WayRow } from './PayDesk';
import { PayPage } from './PayPage';
import { buildPosCashierPayTip } from './payTip';
import { usePayMenu } from './usePayMenu';
import { useQualificationScan } from './useQualificationScan';

const SCANNER = 'ScanPageV2';

/** The customer pays with the code on their phone, or at the store's cashier. */
export default function VexaPayCenter({ payInfo, callback }: PayPageProps) {
  const { startQualificationFlow } = useQualificationScan();
  const { leave, confirm, toCashier } = usePayMenu({ payInfo, callback });

  const charge = async (authCode: string, qualificationCode?: string) => {
    // An absent or empty qualification code adds no key at all, as spreading undefined or an empty
    // string gives nothing.
    const code = { authCode, ...(qualificationCode && { qualificationCode }) };
    const outcome = await confirm({ orderId: payInfo.orderNo, ...code });
    // A terminal's scan page has closed by itself, and so has one that the user has left.
    const isScannerOpen = getCurrentRouteInfo()?.routeName === SCANNER;
    // Replacing an open scanner keeps the camera out of the way back from the wait page. An
    // outcome other than these two moves no page here.
    if (outcome === 'confirmed')
      Actions[isScannerOpen ? 'replace' : 'push']({ routeName: 'VexaUnionPayWait', props: { payInfo, callback } });
    else if (outcome === 'refused' && isScannerOpen) Actions.pop();
  };

  const scan = (qualificationCode?: string) => {
    const tip = { tipText: t('vexaUnionPayScanTip'), hideDownBtn: true };
    // With a qualification code in hand replacePage is true, as the page that read the code is to
    // give way to the scanner.
    const page = Global.isPosDevice
      ? { showDownTip: true, downTipText: buildPosCashierPayTip(payInfo) }
      : { useScanPageV2: true, vexaCashierPayInfo: payInfo, replacePage: Boolean(qualificationCode) };
    // A result without data is ignored, so nothing is charged for it.
    const scanCallback = ({ data }: { data?: string }) => {
      if (data) void charge(data, qualificationCode);
    };
    void dispatch({ type: 'Common/toScanPage', payload: { ...tip, ...page }, scanCallback });
  };

  // In the qualification flow scan is handed over as the next step, and its optional parameter is
  // there for the code.
  const payByPhone = () => {
    if (payInfo.vexaPayLimitQualification) startQualificationFlow(payInfo, scan);
    else scan();
  };
  return (
    <PayPage title={t('cashierDesk')} onBack={leave}>
      <PayDesk payInfo={payInfo} />
      <WayRow icon={ScanQrCode} name={t('vexaUnionPayName')} onPress={payByPhone} />
      <WayRow icon={Banknote} name={t('goToCashier')} onPress={toCashier} />
    </PayPage>
  );
}
