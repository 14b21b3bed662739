import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { ERROR_CODES } from '../photoEnums';
import type { PhotoBinding } from './photoRecords';
import { imageValidate } from './photoService';
import { storedOr, verdictOn, withPhoto } from './sayOutcome';
import { storeByName } from './storePhoto';
import type { ActivationPhotoUpload, NumberedPhotoUpload } from './uploadActions';
import { withPhotoOfKind } from './withPhotoOfKind';

const { UNCLEAR_IMAGE, FAILED_RECOGNIZE_CODE, FOUR_IN_ONE_SKIP_SCENE } = ERROR_CODES;

/** Stores and checks one of the photos that prove an activation. They are bound together. */
export const uploadPic = (
  { payload, callBack, selfChoiceCallBack, finishCallback }: ActivationPhotoUpload,
  { put, select }: Effects,
): Promise<void> =>
  withPhoto(finishCallback, async () => {
    const { businessType, saveBindParams, blob, orderId } = payload;
    const photo = storedOr(await storeByName(blob, businessType), 'uploadRetryPrompt');
    if (!photo) return undefined;
    const { imageKey, imageUrl, imageHash } = photo;
    const { imageType } = saveBindParams;
    const verdict = verdictOn(await imageValidate({ type: imageType, ossUrl: imageUrl, imageHash }), {
      resCode: [UNCLEAR_IMAGE],
    });
    if (!verdict) return undefined;
    const { businessType: bindType } = saveBindParams;
    const record = { imageKey, imageUrl, businessType: bindType, imageType, businessOrderNum: orderId, imageHash };
    if (!verdict.isFine) return () => selfChoiceCallBack?.(verdict.message, { ...record, ...verdict.flag });
    const waiting = select((state) => state.OrderManage.activationImagesInfo);
    put({
      type: 'OrderManage/setActivationImagesInfo',
      activationImagesInfo: withPhotoOfKind(waiting, record),
    });
    toast(t('uploadSuccess'));
    return callBack;
  });

/** Stores and checks a photo with serial numbers on it, and keeps it for `bindPicCommon`. */
const uploadNumbered =
  (excuses: readonly string[]) =>
  ({ payload, callBack, selfChoiceCallBack, finishCallback }: NumberedPhotoUpload, { put }: Effects): Promise<void> =>
    withPhoto(finishCallback, async () => {
      const { businessType, saveBindParams, blob, orderId, skuSns, oldImageKey } = payload;
      const photo = storedOr(await storeByName(blob, businessType), 'uploadRetryPrompt');
      if (!photo) return undefined;
      const { imageKey, imageUrl, imageInternalUrl, imageHash } = photo;
      const answer = await imageValidate({
        type: saveBindParams.imageType,
        ossUrl: imageUrl,
        imageHash,
        skuSns: skuSns?.length ? skuSns : null,
      });
      const verdict = verdictOn(answer, { resCode: excuses });
      if (!verdict) return undefined;
      const commonImagesInfo: PhotoBinding = {
        imageKey,
        imageUrl,
        imageInternalUrl,
        businessType: saveBindParams.businessType,
        imageType: saveBindParams.imageType,
        businessOrderNum: orderId,
        imageHash,
        originalImageUrl: oldImageKey,
      };
      if (!verdict.isFine) return () => selfChoiceCallBack?.(verdict.message, { ...commonImagesInfo, ...verdict.flag });
      put({ type: 'OrderManage/setCommonImagesInfo', commonImagesInfo });
      return callBack;
    });

/** Of an activated phone. */
export const uploadPic3C = uploadNumbered([FAILED_RECOGNIZE_CODE, UNCLEAR_IMAGE]);
export const uploadPicSNImage = uploadNumbered([FOUR_IN_ONE_SKIP_SCENE, UNCLEAR_IMAGE]);
