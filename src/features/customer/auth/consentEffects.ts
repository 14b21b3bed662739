import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { hasNoAnswer } from '#/net/result';
import { wait } from '#/shell/clock';
import { qrCodeBusinessTypeCodeEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { getBindResult, getQRCode as loadCode } from './authService';
import { codePictureOf } from './codePicture';
import { handleQrCodeBusinessType, handleQrCodeType } from './codeTypes';
import type { CodeRequest } from './customerRecords';
import { beginVisit, endVisit, isVisitOnTop, sameVisit } from './visit';

type OnFound = (customerPin: string) => void;

const PAUSE = 1000;

const codes = newestOnly();

/** Shows a code and waits for the customer who scans it. */
export async function getQRCode(
  { scene, callback }: { scene: CodeRequest; callback?: OnFound },
  { put }: Effects,
): Promise<void> {
  const isNewest = codes.begin();
  const isSameVisit = sameVisit();
  const isWanted = () => isNewest() && isSameVisit();
  const request = handleQrCodeType(handleQrCodeBusinessType(scene, qrCodeBusinessTypeCodeEnum.CUSTOMERAUTH));
  const offerReload = () => put({ type: 'CustomerAuth/updateState', payload: { needReload: true } });

  const { success, data, resCodeToMessage } = await loadCode(request);
  if (!isWanted()) return;
  if (!success) {
    offerReload();
    sayFailure({ resCodeToMessage }, 'requestFailed');
    return;
  }
  const code = data ?? {};
  const { qrCodeUuid = '', base64Image, qrCodeContent } = code;
  const qrcode = await codePictureOf(request, code).catch((error: unknown) => {
    if (isWanted()) offerReload();
    throw error;
  });
  if (!isWanted()) return;
  put({ type: 'CustomerAuth/setQRCode', qrcode });
  put({ type: 'CustomerAuth/setQrCodeUUid', qrCodeUUid: qrCodeUuid });
  if (base64Image || qrCodeContent) void put({ type: 'CustomerAuth/getAuthResult', qrCodeUuid, callback });
  put({ type: 'CustomerAuth/updateState', payload: { needReload: false } });
}

/** Only the run that asks for the newest code goes on. */
const runs = newestOnly();

/** Asks once a second whether a customer has agreed by this code. */
export async function getAuthResult(
  { qrCodeUuid, callback }: { qrCodeUuid: string; callback?: OnFound },
  { put }: Effects,
): Promise<void> {
  const isNewest = runs.begin();
  // What lies above may have opened another visit.
  const isSameVisit = sameVisit();
  const isWanted = () => isSameVisit() && isNewest();
  /** What went wrong last; it is said once, however long it lasts. */
  let failure = '';
  while (isWanted()) {
    const result = isVisitOnTop() ? await getBindResult({ qrCodeUuid }) : undefined;
    if (!isWanted()) break;
    if (!result || !isVisitOnTop()) {
      // The customer who has agreed meanwhile is found afterwards.
    } else if (result.success) {
      if (failure) put({ type: 'CustomerAuth/updateState', payload: { needReload: false } });
      failure = '';
      const consent = result.data?.find((one) => one.qrCodeUuid === qrCodeUuid);
      if (consent?.successFlag && consent.customerPin) {
        // Before anybody else hears of it: a second consent changes nothing.
        endVisit();
        await put({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 2, pin: consent.customerPin });
        callback?.(consent.customerPin);
        break;
      }
    } else {
      const text = whyFailed(result, 'requestFailed');
      if (text !== failure) toast(text);
      failure = text;
      // Without an answer the code may still be good; refused, it has run out.
      if (!hasNoAnswer(result)) put({ type: 'CustomerAuth/updateState', payload: { needReload: true } });
    }
    await wait(PAUSE);
  }
}

export async function canGetAuthResult(): Promise<void> {
  beginVisit();
}

export async function breakGetAuthResult(): Promise<void> {
  endVisit();
  runs.drop();
}
