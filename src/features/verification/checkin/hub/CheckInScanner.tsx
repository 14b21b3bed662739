/*
 * Scans or takes in the code of a booked visit and opens its page. A code goes from
 * MultiCodeScanner through codeOf to the getCheckInInfo effect, which pushes the booking on top,
 * so the scanner stays open below. Scanning starts again either here, when nothing was opened, or
 * through the focus effect, when staff come back.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { useCommonStyles } from '#/components/styles';
import type { ScannerHandle } from '#/features/scan/CodeScanner';
import type { ScannerResult } from '#/features/scan/codes';
import { MultiCodeScanner } from '#/features/scan/MultiCodeScanner';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { parseRecord } from '#/shell/utils/records';

/**
 * A scan must hold a record with couponCode: '{"couponCode":"12"}' gives '12'. The fallback to ''
 * matters, as String would turn a missing code into the word 'undefined' and send it off.
 */
const codeOf = ({ isManualInput, codeValue }: ScannerResult): string =>
  isManualInput ? codeValue : String(parseRecord(codeValue)?.couponCode ?? '');

/** Reads the codes of booked visits. */
export function CheckInScanner({ onClose }: { onClose: () => void }) {
  const s = useCommonStyles();
  const scanner = useRef<ScannerHandle>(null);
  const [requests] = useState(newestOnly);
  useFocusEffect(
    useCallback(() => {
      scanner.current?.resumeScan();
      // Runs as the cleanup when the page loses focus, so a pending answer does not count after
      // that.
      return requests.drop;
    }, [requests]),
  );
  async function scanCallback(result: ScannerResult): Promise<void> {
    const isWanted = requests.begin();
    const voucherCode = codeOf(result);
    if (voucherCode) await dispatch({ type: 'AppointmentCheckIn/getCheckInInfo', params: { voucherCode }, isWanted });
    else toast(t('checkInCodeError'));
    // Still wanted here means that no page took the focus: the code was unreadable or the lookup
    // failed.
    if (isWanted()) scanner.current?.resumeScan();
  }
  return (
    <View style={s.flex1}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <MultiCodeScanner
        ref={scanner}
        tipText={t('scanBarcodeOrQRcode')}
        placeholderText={t('enterCheckInCode')}
        headerRightBtnText={t('checkInRecord')}
        btnCallback={() => Actions.push({ routeName: 'CheckInList' })}
        scanCallback={(result) => void scanCallback(result)}
        backCallback={onClose}
      />
    </View>
  );
}
