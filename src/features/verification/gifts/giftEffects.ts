import { sayFailure } from '#/components/dialog/sayFailure';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { backToHub } from '../checkin/backToHub';
import { verifyStatusEnum } from './giftEnums';
import type { GiftsGiven, ReceiptForm } from './giftRecords';
import * as service from './giftService';

type OfForm = Pick<ReceiptForm, 'receiveFormNum'>;

interface Lookup {
  payload: OfForm;
  /** Whether the scanner still waits for the answer. */
  isWanted?: () => boolean;
}

/** Puts the page for a receipt in the place of the scanner that has read it. */
export async function giftVerificationScanPage({ payload, isWanted = () => true }: Lookup): Promise<void> {
  const answer = await service.queryReceiveFormInfo(payload);
  if (!isWanted()) return;
  const { success, data: form } = answer;
  if (!success || !form?.receiveFormNum) return sayFailure(answer, 'queryFailed');
  // A terminal's own scan page lies above the application.
  const open = Global.isPosDevice ? Actions.push : Actions.replace;
  if (form.verifyStatus === verifyStatusEnum.verified)
    open({ routeName: 'VerificationDetail', props: { verificationId: form.verificationId ?? '' } });
  else open({ routeName: 'GiftVerification', props: { form } });
}

/** Keeps a receipt for the page that shows it. Gives whether it was found. */
export async function fetchGiftInfoOnly({ payload }: { payload: OfForm }, { put }: Effects): Promise<boolean> {
  const answer = await service.queryReceiveFormInfo(payload);
  const isFound = answer.success && Boolean(answer.data?.receiveFormNum);
  if (isFound) put({ type: 'GiftVerification/setRequisitionFormData', requisitionFormData: answer.data ?? {} });
  else sayFailure(answer, 'queryFailed');
  return isFound;
}

interface CardCheck {
  payload: { cardNum: string; giftCode: string };
}

/** Gives whether a card may go out as this gift; nothing when no answer came. */
export async function getGiftInfo({ payload }: CardCheck): Promise<boolean | undefined> {
  const answer = await service.queryGiftInfo(payload);
  if (!answer.success) sayFailure(answer, 'queryFailed');
  return hasNoAnswer(answer) ? undefined : answer.success;
}

/** Gives whether the gifts are verified. */
export async function toGiftVerify({ payload }: { payload: GiftsGiven }): Promise<boolean> {
  const { receiveFormNum } = payload;
  const answer = await writeOnce({
    place: `receipt ${receiveFormNum}`,
    content: payload,
    write: () => service.giftVerify(payload),
    look: () => service.queryReceiveFormInfo({ receiveFormNum }),
    isDone: ({ data }) => data?.verifyStatus === verifyStatusEnum.verified,
  });
  if (answer.success) return true;
  sayFailure(answer, 'queryFailed');
  return false;
}

/** What a scanner has read comes too late once another was opened. */
const scanners = newestOnly();

export async function toGiftScanPage(_: object, { put }: Effects): Promise<void> {
  const isNewest = scanners.begin();
  const waitingPage = Global.isPosDevice ? getCurrentRouteName().at(-1) : 'ScanPage';
  const alone = oneAtATime();
  await put({
    type: 'Common/toScanPage',
    payload: {
      tipText: t('placeBarcodeQRCode'),
      placeholderText: t('enterReceiptNumber'),
      headerRightBtnText: t('redemptionRecords'),
      scanOnce: false,
      replacePage: true,
    },
    scanCallback({ data }: ScanResult) {
      if (!data.trim()) return;
      const isWanted = () => isNewest() && getCurrentRouteName().at(-1) === waitingPage;
      const payload = { receiveFormNum: data };
      void alone(() => put({ type: 'GiftVerification/giftVerificationScanPage', payload, isWanted }));
    },
    btnCallback: () => (Global.isPosDevice ? Actions.push : Actions.replace)({ routeName: 'VerificationList' }),
    backCallback: backToHub,
  });
}
