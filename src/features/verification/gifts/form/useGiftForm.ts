import { useState } from 'react';
import { Actions } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { ReceiptForm } from '../giftRecords';
import { useCardNumbers } from './useCardNumbers';

/** Hands the gifts of a receipt out. */
export function useGiftForm({ receiveFormNum, giftList }: ReceiptForm) {
  const gifts = giftList ?? [];
  const cards = useCardNumbers(gifts);
  const [isLocked, setLocked] = useState(false);
  const [requests] = useState(newestOnly);
  useRouteClosed(requests.drop);

  async function confirmGift(): Promise<void> {
    const isOpen = requests.begin();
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
    if (isVerified && isOpen()) Actions.replace({ routeName: 'VerifySuccess' });
  }
  return { gifts, ...cards, isLocked, confirmGift };
}
