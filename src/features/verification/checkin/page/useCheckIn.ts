/*
 * Runs the confirmation of a visit in two steps: first the gifts are verified, then the voucher is
 * checked in. The receipt is kept as state, and its status decides whether card numbers are still
 * asked for and whether the first step runs at all. Each step must succeed before the next begins.
 */
import { useState } from 'react';
import { formResult } from '#/components/dialog/formResult';
import { KivLoading } from '#/components/dialog/KivLoading';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { useCardNumbers } from '../../gifts/form/useCardNumbers';
import { verifyStatusEnum } from '../../gifts/giftEnums';
import type { ReceiptForm } from '../../gifts/giftRecords';
import { shouldUseNewCheckInDetailPage } from '../../verificationTenant';
import { AppointmentCheckInStatusEnum, type CheckInDetail } from '../appointment';

/** Checks a customer in, once the gifts of the visit are handed out. */
export function useCheckIn({ voucherCode, activityCode, voucherStatus }: CheckInDetail, receipt?: ReceiptForm) {
  // The receipt only seeds the state; a different one passed in later is not picked up.
  const [form, setForm] = useState(receipt);
  const gifts = form?.giftList ?? [];
  const isUnused = voucherStatus === AppointmentCheckInStatusEnum.UNUSED;
  /** What is handed out stays so, also where the check-in fails after it; what is not can follow the check-in. */
  const isEntry = form?.verifyStatus === verifyStatusEnum.unverified;
  // Once the gifts are out, the hook gets an empty list, so no fields are left to fill.
  const { canUseCode, ...cards } = useCardNumbers(isEntry ? gifts : [], {
    scanOptions: { placeholderText: t('enterIMEIORSerial'), useScanPageV2: true },
    unitsUntold: 1,
    isTrimmed: true,
  });

  async function giveGifts(): Promise<boolean> {
    // No receipt, or one already handled, counts as success, so a second try after a failed
    // check-in does not hand out the gifts again.
    if (!form || !isEntry) return true;
    const cardNumsOf = (giftCode: string) => (cards.cardNumObj[giftCode] ?? []).map((text) => text.trim());
    const giftList = gifts.map((gift) => ({ ...gift, cardNums: cardNumsOf(gift.giftCode) }));
    const payload = {
      receiveFormNum: form.receiveFormNum,
      giftList: giftList.map(({ giftCode, cardNums, receiveNum: num }) => ({ giftCode, cardNums, num })),
    };
    const areGiven = await KivLoading.during(() => dispatch({ type: 'GiftVerification/toGiftVerify', payload }));
    // The trimmed numbers are stored along with the new status, so the gifts can be shown as given
    // without loading the receipt anew.
    if (areGiven) setForm({ ...form, giftList, verifyStatus: verifyStatusEnum.verified });
    return Boolean(areGiven);
  }

  async function handleConfirmCheckIn(): Promise<void> {
    const result = formResult();
    if (!(await giveGifts())) return;
    const params = shouldUseNewCheckInDetailPage() ? { voucherCode, activityCode } : { voucherCode };
    // A voucher that is no longer unused skips the request and counts as done; then the
    // confirmation was for the gifts alone, and the success page differs accordingly.
    const isDone = !isUnused || (await dispatch({ type: 'AppointmentCheckIn/saveCheckIn', params }));
    if (!isDone) return;
    if (isUnused) result.instead({ routeName: 'CheckInSuccess' }, t('checkInSuccess'));
    else result.instead({ routeName: 'VerifySuccess' }, t('giftVerificationSuccess'));
  }
  return {
    form,
    gifts,
    isUnused,
    isEntry,
    cards,
    handleConfirmCheckIn,
    canConfirm: !isEntry || canUseCode,
  };
}
