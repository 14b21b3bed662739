/*
 * Opens the page of a booking and saves a check-in, as effects that answer true or false.
 * getCheckInInfo loads the booking, adds its gift form where the tenant uses the new page, and
 * then moves the router; after each request it asks isWanted again. saveCheckIn writes through
 * writeOnce.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { writeOnce } from '#/net/writeOnce';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import type { ReceiptForm } from '../gifts/giftRecords';
import { shouldUseNewCheckInDetailPage } from '../verificationTenant';
import { AppointmentCheckInStatusEnum, type VoucherKey } from './appointment';
import * as service from './checkInService';

interface Lookup {
  params: VoucherKey;
  /** Whether who asked still waits for the answer. */
  isWanted: () => boolean;
  /** The page takes the place of the scanner that has read the code. */
  replacePage?: boolean;
}

/** Opens the page of a booking. Gives whether it did. */
export async function getCheckInInfo({ params, isWanted, replacePage }: Lookup, { put, select }: Effects) {
  const answer = await service.queryCheckInDetail(params);
  // Comes before the check for failure, so an answer that nobody waits for shows no message
  // either.
  if (!isWanted()) return false;
  const { success, data: detail } = answer;
  if (!success || !detail) {
    sayFailure(answer, 'queryFailed');
    return false;
  }
  let form: ReceiptForm | undefined;
  const { receiveFormNum } = detail;
  if (receiveFormNum && shouldUseNewCheckInDetailPage()) {
    const isFound = await put({ type: 'GiftVerification/fetchGiftInfoOnly', payload: { receiveFormNum } });
    if (!isFound || !isWanted()) return false;
    // The number from the booking is spread last and so wins over one in the stored form.
    form = { ...select((state) => state.GiftVerification.requisitionFormData), receiveFormNum };
  }
  const open = replacePage ? Actions.replace : Actions.push;
  open({ routeName: 'AppointmentCheckIn', props: { detail, form } });
  return true;
}

/** Gives whether the customer is checked in. */
export const saveCheckIn = ({ params }: { params: service.CheckInRequest }): Promise<boolean> =>
  KivLoading.during(async () => {
    // If the answer to the save gets lost, look reads the booking again, and status '2' counts as
    // checked in. With '1' the save counts as failed.
    const answer = await writeOnce({
      place: `voucher ${params.voucherCode}`,
      write: () => service.saveCheckIn(params),
      look: () => service.queryCheckInDetail({ voucherCode: params.voucherCode }),
      isDone: ({ data }) => data?.voucherStatus === AppointmentCheckInStatusEnum.USED,
    });
    if (answer.success) return true;
    sayFailure(answer, 'queryFailed');
    return false;
  });
