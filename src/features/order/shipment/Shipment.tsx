/*
 * Takes a code from the scanner and opens the confirm page with it; the button in the header opens
 * the list of records. The scanner is driven through a ref: it resumes when the page gets focus
 * and pauses when the page loses it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { StatusBar, View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import type { ScannerHandle } from '#/features/scan/CodeScanner';
import { type ScannerResult, transformToV1CodeResult } from '#/features/scan/codes';
import { MultiCodeScanner } from '#/features/scan/MultiCodeScanner';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

/** Finds the order whose goods are to leave the store. */
export default function Shipment() {
  const s = useCommonStyles();
  const scanner = useRef<ScannerHandle>(null);
  // useCallback with no dependencies keeps the effect the same between renders; a new function
  // each time would pause and resume the scanner whenever the page renders.
  useFocusEffect(
    useCallback(() => {
      scanner.current?.resumeScan();
      return () => scanner.current?.pauseScan();
    }, []),
  );
  // Spaces are trimmed after the code is transformed, so a code of blanks alone opens nothing and
  // the scanner is told to go on.
  function openOrder({ codeValue }: ScannerResult): void {
    const orderIdOrGoodsCode = transformToV1CodeResult(codeValue).data.trim();
    if (orderIdOrGoodsCode) Actions.push({ routeName: 'ShipmentConfirm', props: { orderIdOrGoodsCode } });
    else scanner.current?.resumeScan();
  }
  return (
    <View style={s.flex1}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <MultiCodeScanner
        ref={scanner}
        mantleColor="rgba(0,0,0,0.5)"
        tipText={t('scanOrderOrPickupCode')}
        placeholderText={t('enterOrderOrPickupCode')}
        headerRightBtnText={t('verificationRecords')}
        btnCallback={() => Actions.push({ routeName: 'ShipmentList' })}
        scanCallback={openOrder}
      />
    </View>
  );
}
