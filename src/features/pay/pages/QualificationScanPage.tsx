/*
 * Scans a qualification code, or takes one typed by hand, and passes it to onConfirm. A code from
 * the camera first waits in pending for the dialog, while a typed one goes on at once. The scanner
 * is told through its ref to scan again when a code is turned down, by isTakeable or by the user.
 */
import { useRef, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useCommonStyles } from '#/components/styles';
import type { ScannerHandle } from '#/features/scan/CodeScanner';
import type { ScannerResult } from '#/features/scan/codes';
import { MultiCodeScanner } from '#/features/scan/MultiCodeScanner';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { PayPageInfo } from '../payRecords';
import { isTakeable } from './qualificationCode';

interface Props {
  payInfo: PayPageInfo;
  /** Puts the next page in the place of this one. */
  onConfirm: (code: string) => void;
}

/** Reads the code that entitles the customer to their way to pay. */
export default function QualificationScanPage({ payInfo, onConfirm }: Props) {
  const s = useCommonStyles();
  const scanner = useRef<ScannerHandle>(null);
  /** Read by the camera, and not yet confirmed. */
  const [pending, setPending] = useState<string>();

  // A typed code is dropped while a scanned one waits in the dialog, so the two can't both be
  // passed on.
  const take = ({ codeValue, isManualInput }: ScannerResult) => {
    if (!isTakeable(codeValue)) scanner.current?.resumeScan();
    else if (!isManualInput) setPending(codeValue);
    else if (!pending) onConfirm(codeValue);
  };
  return (
    <View style={s.flex1}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <MultiCodeScanner
        ref={scanner}
        tipText={t('scanQualificationCodeTip')}
        btnText={t('manualInput')}
        placeholderText={t('inputQualificationCode')}
        dialogTitleText={t('manualInput')}
        vexaCashierPayInfo={payInfo}
        scanCallback={take}
        backCallback={() => Actions.pop()}
      />
      <KivDialog
        show={pending !== undefined}
        titleText={t('scanCodeSuccess')}
        contentText={`${t('qualificationCodeLabel')}${pending}`}
        cancelText={t('cancel')}
        confirmText={t('qualificationGoCheckout')}
        onClose={() => {
          setPending(undefined);
          // The camera has to be set going again for another try; confirming doesn't do this,
          // since the next page takes over.
          scanner.current?.resumeScan();
        }}
        onConfirm={() => {
          // Closes the dialog first. Below, pending still holds the code, because a state change
          // shows only in the next render.
          setPending(undefined);
          if (pending) onConfirm(pending);
        }}
      />
    </View>
  );
}
