/*
 * Opens the scanner for one card field and has the backend check each number that is read. An
 * accepted number is written to the field and the scan page is left; a refused one empties the
 * field and scanning goes on.
 */
import { useState } from 'react';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { CardPlace } from '../../gifts/form/useCardNumbers';

/** Scans the card number of one unit. The scanner stays open until a card is accepted. */
export function useCardScan(setText: (place: CardPlace, text: string) => void) {
  const [scanners] = useState(newestOnly);
  return useSteady((place: CardPlace) => {
    // Taken before the scanner opens, so each reading can tell whether its scanner is still the
    // current one.
    const isOpen = scanners.begin();
    async function take(cardNum: string): Promise<void> {
      const payload = { cardNum, giftCode: place.giftCode };
      const isValid = await dispatch({ type: 'GiftVerification/getGiftInfo', payload });
      // Asked again after the wait: a late answer must not write into a field once its scanner has
      // been given up.
      if (!isOpen()) return;
      setText(place, isValid ? cardNum : '');
      if (!isValid) return;
      scanners.drop();
      // A terminal closes its scan page by itself.
      if (getCurrentRouteName().at(-1) === 'ScanPageV2') Actions.pop();
    }
    void dispatch({
      type: 'Common/toScanPage',
      payload: { placeholderText: t('enterIMEIORSerial'), scanOnce: false, useScanPageV2: true },
      // A blank reading is ignored and leaves the field as it was.
      scanCallback: ({ data }: ScanResult) => void (data.trim() && take(data)),
    });
  });
}
