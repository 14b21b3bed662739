import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { Actions } from '#/shell/Actions';
import type { Effects } from '#/shell/store';
import type { ReceiptForm } from '../gifts/giftRecords';
import { shouldUseNewCheckInDetailPage } from '../verificationTenant';
import { AppointmentCheckInStatusEnum, type VoucherKey } from './appointment';
import * as service from './checkInService';

const sayFailure = ({ resCodeToMessage }: ServiceResult) => toast(resCodeToMessage || t('queryFailed'));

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
  if (!isWanted()) return false;
  const { success, data: detail } = answer;
  if (!success || !detail) {
    sayFailure(answer);
    return false;
  }
  let form: ReceiptForm | undefined;
  const { receiveFormNum } = detail;
  if (receiveFormNum && shouldUseNewCheckInDetailPage()) {
    const isFound = await put({ type: 'GiftVerification/fetchGiftInfoOnly', payload: { receiveFormNum } });
    if (!isFound || !isWanted()) return false;
    form = { ...select((state) => state.GiftVerification.requisitionFormData), receiveFormNum };
  }
  const open = replacePage ? Actions.replace : Actions.push;
  open({ routeName: 'AppointmentCheckIn', props: { detail, form } });
  return true;
}

async function isCheckedIn({ voucherCode }: service.CheckInRequest): Promise<boolean> {
  const { success, data } = await service.queryCheckInDetail({ voucherCode });
  return success && data?.voucherStatus === AppointmentCheckInStatusEnum.USED;
}

/** Gives whether the customer is checked in. */
export const saveCheckIn = ({ params }: { params: service.CheckInRequest }): Promise<boolean> =>
  KivLoading.during(async () => {
    const answer = await service.saveCheckIn(params);
    // Where only the answer got lost, a second try would be refused for good.
    if (answer.success || (hasNoAnswer(answer) && (await isCheckedIn(params)))) return true;
    sayFailure(answer);
    return false;
  });
