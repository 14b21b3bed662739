/*
 * Stores a photo, has it checked and binds it by way of the store. The binding is put there
 * whenever the check leaves a choice, and `bindWaiting` follows at once if the photo is fine.
 * Otherwise the user is asked after the cover is gone, with the binding still waiting.
 */
import { rootOrderIdOf } from '#/features/cart/merchant/orderGroups';
import type { Effects } from '#/shell/store';
import { ERROR_CODES, SaveBindImageTypeEnum } from '../photoEnums';
import { bindWaiting } from './bindEffects';
import { imageValidate } from './photoService';
import { storedOr, verdictOn, withPhoto } from './sayOutcome';
import { storeByKey } from './storePhoto';
import type { OrderPhotoUpload } from './uploadActions';

const { UNCLEAR_IMAGE, FOUR_IN_ONE_SKIP_SCENE, NO_CUSTOMER_SIGNATURE } = ERROR_CODES;

/**
 * Null, undefined and an object without keys all count as empty.
 */
const isFilled = (record?: object | null): record is object => Object.keys(record ?? {}).length > 0;

/** Stores, checks and binds a receipt or a photo of picked-up goods. */
export const uploadPicAndBind = (
  { payload, callBack, selfChoiceCallBack, finishCallback }: OrderPhotoUpload,
  tools: Effects,
): Promise<void> =>
  withPhoto(finishCallback, async () => {
    const { businessType, saveBindParams, blob, oldImageKey, orderId, rootOrderId, customerName } = payload;
    const photo = storedOr(await storeByKey(blob, businessType), 'uploadRetry');
    if (!photo) return undefined;
    const { imageType } = saveBindParams;
    // Falls back to the order's own number when `rootOrderIdOf` yields nothing.
    const whose = { orderId: rootOrderIdOf({ rootOrderId }) || orderId, customerName };
    // Later spreads win: an `orderId` within the four-in-one parameters replaces the one from
    // `whose`.
    const answer = await imageValidate({
      type: imageType,
      ossUrl: photo.imageUrl,
      imageHash: photo.imageHash,
      ...(imageType === SaveBindImageTypeEnum.SALESSLIP && {
        ...whose,
        externalType: saveBindParams.businessType,
        externalFormCode: orderId,
      }),
      ...(isFilled(payload.fourInOneValidateParams) && { ...whose, ...payload.fourInOneValidateParams }),
    });
    // Either a listed `resCode` or the matching `code` leaves the decision to the user; any other
    // refusal ends here with nothing stored for binding.
    const verdict = verdictOn(answer, {
      resCode: [NO_CUSTOMER_SIGNATURE, UNCLEAR_IMAGE, FOUR_IN_ONE_SKIP_SCENE],
      code: ERROR_CODES.HANDWRITING_RECOGNITION_FAILED,
    });
    if (!verdict) return undefined;
    const { businessType: bindType } = saveBindParams;
    const binding = { ...photo, businessType: bindType, imageType, businessOrderNum: orderId, oldImageKey };
    // Must come before `bindWaiting`, which is handed only the store's tools and not the binding
    // itself.
    tools.put({ type: 'OrderManage/setBindParams', bindParams: { ...binding, ...verdict.flag } });
    if (verdict.isFine) return (await bindWaiting(tools)) ? callBack : undefined;
    return () => selfChoiceCallBack?.(verdict.message);
  });
