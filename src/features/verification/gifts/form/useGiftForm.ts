/*
 * Joins the card numbers of a receipt with the step that sends them, and moves to the success page
 * when they are accepted.
 */
import { useState } from 'react';
import { formResult } from '#/components/dialog/formResult';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import type { ReceiptForm } from '../giftRecords';
import { useCardNumbers } from './useCardNumbers';

/** Hands the gifts of a receipt out. */
export function useGiftForm({ receiveFormNum, giftList }: ReceiptForm) {
  const gifts = giftList ?? [];
  const cards = useCardNumbers(gifts);
  const [isLocked, setLocked] = useState(false);

  async function confirmGift(): Promise<void> {
    const result = formResult();
    setLocked(true);
    // A gift without card fields goes out with an empty list. Numbers are sent as typed, blanks
    // included.
    const isVerified = await dispatch({
      type: 'GiftVerification/toGiftVerify',
      payload: {
        receiveFormNum,
        giftList: gifts.map(({ giftCode, receiveNum }) => ({
          giftCode,
          cardNums: cards.cardNumObj[giftCode] ?? [],
          num: receiveNum,
        })),
      },
    });
    // Unlocked whatever the result, so a refused receipt can be tried again; `toGiftVerify` has
    // already told the failure.
    setLocked(false);
    if (isVerified) result.instead({ routeName: 'VerifySuccess' }, t('giftVerificationSuccess'));
  }
  return { gifts, ...cards, isLocked, confirmGift };
}
