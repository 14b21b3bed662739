import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import type { ReceiptForm } from '../giftRecords';
import { useCardNumbers } from './useCardNumbers';

/** Hands the gifts of a receipt out. */
export function useGiftForm({ receiveFormNum, giftList }: ReceiptForm) {
  const gifts = giftList ?? [];
  const cards = useCardNumbers(gifts);
  const [isLocked, setLocked] = useState(false);
  const closePage = useClosePage();

  async function confirmGift(): Promise<void> {
    const isStillOnTop = notePage();
    setLocked(true);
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
    setLocked(false);
    if (!isVerified) return;
    if (isStillOnTop()) return Actions.replace({ routeName: 'VerifySuccess' });
    toast(t('giftVerificationSuccess'));
    closePage();
  }
  return { gifts, ...cards, isLocked, confirmGift };
}
