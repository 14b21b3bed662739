import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import type { PhotoBinding } from './photoRecords';
import { imageSaveAndBind } from './photoService';
import { sayBound, withPhoto } from './sayOutcome';
import type { UploadEnds } from './uploadActions';

type Ends = Pick<UploadEnds, 'callBack' | 'finishCallback'>;

/** Binds a photo to its order, and tells whether that is done. */
export const bindPhoto = async (binding: PhotoBinding): Promise<boolean> =>
  sayBound(await imageSaveAndBind(binding), t('uploadSuccess'), 'uploadRetry');

/** Binds the photo that waits for it. */
export async function bindWaiting({ put, select }: Effects): Promise<boolean> {
  const isBound = await bindPhoto(select((state) => state.OrderManage.bindParams));
  if (isBound) put({ type: 'OrderManage/setBindParams', bindParams: {} });
  return isBound;
}

/** Binds a photo against the check. */
export const bind = ({ callBack, finishCallback }: Ends, tools: Effects): Promise<void> =>
  withPhoto(finishCallback, async () => ((await bindWaiting(tools)) ? callBack : undefined));

/** Binds a photo of serial numbers or of an activated phone. */
export const bindPicCommon = (
  { payload, successMessage, ...ends }: Ends & { payload?: PhotoBinding; successMessage?: string },
  { put, select }: Effects,
): Promise<void> =>
  withPhoto(ends.finishCallback, async () => {
    const photo = select((state) => state.OrderManage.commonImagesInfo);
    const answer = await imageSaveAndBind({ ...photo, newVersionFlag: true, ...payload });
    if (!sayBound(answer, successMessage || t('submitSuccess'), 'submitRetryPrompt')) return undefined;
    put({ type: 'OrderManage/setCommonImagesInfo', commonImagesInfo: {} });
    return ends.callBack;
  });

/** Binds the photos that together prove an activation. Those of other orders still wait. */
export const bindPic = (
  { orderId, callBack, finishCallback }: Ends & { orderId: string },
  { put, select }: Effects,
): Promise<void> =>
  withPhoto(finishCallback, async () => {
    const taken = () => select((state) => state.OrderManage.activationImagesInfo);
    const batchSaveAndBind = taken().filter(({ businessOrderNum }) => businessOrderNum === orderId);
    const answer = await imageSaveAndBind({ batchSaveAndBind });
    if (!sayBound(answer, t('submitSuccess'), 'submitRetryPrompt')) return undefined;
    const activationImagesInfo = taken().filter((one) => !batchSaveAndBind.includes(one));
    put({ type: 'OrderManage/setActivationImagesInfo', activationImagesInfo });
    return callBack;
  });
