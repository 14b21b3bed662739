import { StatusBar } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import type { CodeOwner } from '#/features/customer/customerAuthModel';
import { backHomePage } from '#/features/home/homeNavigation';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { ActionType } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { Actions, notePage } from '#/shell/Actions';
import { isPrdEnv } from '#/shell/config';
import { isNewHomeEnabled } from '#/shell/edition';
import { scanTypeCode } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { ma_from_page_enum, yearly_report_ma_uuid } from '#/shell/miniApps';
import { dispatch } from '#/shell/store';

/** The clients whose codes are scanned here. */
const scanSource = { largeScreen: '1', officeStairsLargeScreen: '2', pad: '3' } as const;

/** What such a code holds. A number or a text has none of it. */
interface ScannedRecord {
  scanType?: string;
  source?: string;
  /** A code of developers: the address of a mini-app. */
  isMiniApp?: boolean;
  uri?: string;
}

/** Raised while an intention list loads: the scanner stays open and goes on reading. */
interface ScanHandled {
  current: boolean;
}

function parse(text: string): ScannedRecord | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Scans the codes that large screens, tablets and office displays show. */
export function toScanPage(handled: ScanHandled): void {
  StatusBar.setBarStyle('dark-content');
  dispatch({
    type: 'Common/toScanPage',
    payload: { tipText: t('placeBarcodeQRCode'), hideDownBtn: true, scanOnce: false },
    scanCallback: ({ data }: { data?: string }) => {
      if (handled.current || !data) return;
      const record = parse(data);
      if (record === null) toast(t('QRCodeError'));
      else handleScanResult(data, record, handled);
    },
  });
}

function handleScanResult(text: string, record: ScannedRecord, handled: ScanHandled): void {
  const { scanType, source } = record;
  if (scanType === scanTypeCode.yearlyReport && source === scanSource.officeStairsLargeScreen) {
    const report = { fromPage: ma_from_page_enum.OtherPage, uuid: yearly_report_ma_uuid };
    jumpToMiniAppFunc(report, null, false, true);
    return;
  }
  dispatch({ type: 'Common/setScanResultInfo', scanResultInfo: record });
  if (!isPrdEnv && record.isMiniApp) {
    handleMiniAppResult(record);
    return;
  }

  const isStillOnTop = notePage();
  const isShared = source === scanSource.largeScreen || source === scanSource.pad;
  const isIntentionsList = scanType === scanTypeCode.intentionsList && isShared;
  dispatch({
    type: 'CustomerAuth/resolveCustomerCode',
    params: { scanType, content: text, isIntentionsList },
    callback: (result) => {
      const isServed = typeof result === 'string';
      if (!isServed && result.success !== true) return;
      toast(t('scanSuccessSimple'));
      if (isServed) {
        // Closes the scanner. That of a terminal is a page of the host, which has done so.
        if (!Global.isPosDevice && isStillOnTop()) Actions.pop();
      } else if (scanType === scanTypeCode.largeScreen) {
        const routeName = isNewHomeEnabled() && !Global.isCposOnlyUser ? 'PersonalCenterNew' : 'PersonalCenter';
        setTimeout(() => isStillOnTop() && Actions.replace({ routeName, props: {} }), 100);
      } else if (isIntentionsList) void openIntentionsList(result, handled, isStillOnTop);
    },
  });
}

function handleMiniAppResult({ uri = '' }: ScannedRecord): void {
  toast(`${t('successfullySetDebugUri')}${uri}`, 3000);
  dispatch({ type: 'miniApp/setDebugMiniApp', payload: { uri } });
  setTimeout(() => backHomePage(ActionType.replace), 100);
}

async function openIntentionsList(
  { data }: ServiceResult<CodeOwner>,
  handled: ScanHandled,
  isStillOnTop: () => boolean,
): Promise<void> {
  handled.current = true;
  const payload = { intentionsListInfo: data?.intentionInfo ?? {}, all: t('all') };
  await dispatch({ type: 'Common/getIntentionsList', payload });
  setTimeout(() => {
    handled.current = false;
    if (!isStillOnTop()) return;
    // In place of the scanner. That of a terminal is a page of the host: there, this one lies on top.
    Actions[Global.isPosDevice ? 'push' : 'replace']({ routeName: 'IntentionsListView' });
  });
}
