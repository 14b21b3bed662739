import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { ERROR_CODES } from '../photoEnums';
import { imageValidate, saveAndPush } from './photoService';
import { PreSignUrlBusinessTypeEnum } from './purposes';
import { sayBound, storedOr, verdictOn, withPhoto } from './sayOutcome';
import { storeByKey } from './storePhoto';
import type { UploadEnds, VoucherUpload } from './uploadActions';

async function sendWaiting({ put, select }: Effects): Promise<boolean> {
  const answer = await saveAndPush(select((state) => state.OCRCamera.bindParams));
  const isSent = sayBound(answer, t('sendSuccess'), 'sendFailureTryAgain');
  if (isSent) put({ type: 'OCRCamera/setStateInit' });
  return isSent;
}

/** Stores and checks a voucher, and sends it to the cashier. */
export const uploadPic = (
  { payload, callBack, selfChoiceCallBack, finishCallback }: VoucherUpload,
  tools: Effects,
): Promise<void> =>
  withPhoto(finishCallback, async () => {
    const { blob, saveBindParams } = payload;
    const photo = storedOr(await storeByKey(blob, PreSignUrlBusinessTypeEnum.THIRDPAY), 'sendFailureTryAgain');
    if (!photo) return undefined;
    const question = { type: saveBindParams.imageType, ossUrl: photo.imageUrl, imageHash: photo.imageHash };
    const verdict = verdictOn(await imageValidate(question), { resCode: [ERROR_CODES.UNCLEAR_IMAGE] });
    if (!verdict) return undefined;
    tools.put({ type: 'OCRCamera/setBindParams', bindParams: { ...photo, ...verdict.flag } });
    if (!verdict.isFine) return () => selfChoiceCallBack?.(verdict.message);
    return (await sendWaiting(tools)) ? callBack : undefined;
  });

/** Sends a voucher against the check. */
export const bindPic = (
  { callBack, finishCallback }: Pick<UploadEnds, 'callBack' | 'finishCallback'>,
  tools: Effects,
): Promise<void> => withPhoto(finishCallback, async () => ((await sendWaiting(tools)) ? callBack : undefined));
