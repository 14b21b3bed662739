/*
 * Takes one photo through storage, an optional check and the binding, with the screen covered
 * throughout. The work hands back a function, which `withPhoto` runs once the screen is free, or
 * nothing where a step has failed. A photo that passes is bound directly; one that the user may
 * still accept is left in the store as bind parameters.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import type { Effects } from '#/shell/store';
import { generateViewUrl } from '../model/orderService';
import { ERROR_CODES } from '../photoEnums';
import { bindPhoto } from './bindEffects';
import type { PhotoBinding } from './photoRecords';
import { imageValidate, newImageValidate } from './photoService';
import { storedOr, verdictOn, withPhoto } from './sayOutcome';
import { ValidateTypeEnum } from './scenes';
import { storeByName } from './storePhoto';
import type { SlotPhotoUpload } from './uploadActions';

/** Stores, checks and binds a photo for a place that the gateway has arranged. */
export const uploadPicAndBindNew = (
  { payload, callBack, selfChoiceCallBack, finishCallback }: SlotPhotoUpload,
  { put }: Effects,
): Promise<void> =>
  withPhoto(finishCallback, async () => {
    const { businessType, saveBindParams, blob, oldImageKey, orderId, isSensitive, imgConfigInfoDTO } = payload;
    const photo = storedOr(await storeByName(blob, businessType), 'uploadRetry');
    if (!photo) return undefined;
    const { imageKey, imageHash, objectId } = photo;
    // A sensitive photo is bound by its `objectId` in both address fields, so its addresses don't
    // go into the binding.
    const binding: PhotoBinding = {
      imageKey,
      imageUrl: isSensitive ? objectId : photo.imageUrl,
      imageInternalUrl: isSensitive ? objectId : photo.imageInternalUrl,
      businessType: saveBindParams.businessType,
      imageType: saveBindParams.imageType,
      businessOrderNum: orderId,
      imageHash,
      newVersionFlag: true,
      originalImageUrl: oldImageKey,
      ...(oldImageKey && { rebindFlag: true }),
      ...(saveBindParams.externalSku && { externalSku: saveBindParams.externalSku }),
    };
    // Hands `callBack` back uncalled, so that it runs after the cover is gone, and only if the
    // binding succeeded.
    const bound = async () => ((await bindPhoto(binding)) ? callBack : undefined);
    if (payload.skipValidate) return bound();

    let ossUrl: string | undefined = photo.imageUrl;
    // The check of a sensitive photo gets a view address requested by `objectId`; if that request
    // fails, nothing is bound.
    if (isSensitive) {
      const answer = await generateViewUrl({ objectIds: [objectId ?? ''] });
      if (!answer.success) {
        sayFailure(answer, undefined, 3000);
        return undefined;
      }
      ossUrl = answer.data?.[0]?.ossUrl;
    }
    const question = {
      type: saveBindParams.imageType,
      ossUrl,
      imageHash,
      ...payload.validateParams,
      ...payload.fourInOneValidateParams,
    };
    // `handleUploadImage` picks `validateParams` by the same condition, so the two must change
    // together: with the switch on, a four-in-one outbound photo still goes to `imageValidate`.
    const isFourInOne = imgConfigInfoDTO?.isImg4Merge1Flag && imgConfigInfoDTO.imageType === ValidateTypeEnum.OUTBOUND;
    const answer = await (payload.imageCheckSwitch && !isFourInOne
      ? newImageValidate({ ...question, clientType: 1 })
      : imageValidate(question));
    const verdict = verdictOn(answer, { resCode: [ERROR_CODES.FOUR_IN_ONE_SKIP_SCENE] });
    if (verdict?.isFine) return bound();
    if (!verdict) return undefined;
    // Stored before the user is asked; refused checks with codes 7 and 9 would add `validFlag`
    // "7,9".
    put({ type: 'OrderManage/setBindParams', bindParams: { ...binding, ...verdict.flag } });
    return () => selfChoiceCallBack?.(verdict.message);
  });
