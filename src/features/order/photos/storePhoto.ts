import type { ServiceResult } from '#/net/result';
import { uuid } from '#/shell/utils/records';
import { preSignUrlOperationTypeEnum } from '../photoEnums';
import type { PhotoBlob, StoredPhoto } from './photoRecords';
import { baseGeneratePreSignUrl, generatePreSignUrl, uploadFileToVexa } from './photoService';

/** The photo in storage, or why it isn't there: the gateway's answer, or nothing when storage took no picture. */
export type Storing =
  { photo: StoredPhoto; failure?: undefined } | { photo?: undefined; failure: ServiceResult | null };

type PreSigning = { preSignUrl: string; photo: StoredPhoto } | { failure: ServiceResult };

const uploadName = ({ data }: PhotoBlob): string => (data?.name ?? 'photo.jpg').replace(/\..*$/s, '.jpg');

/**
 * Photos that are stored already. Sent once more, after a lost answer or a refusal, a photo keeps its key: the gateway
 * can tell that it has it.
 */
const stored = new WeakMap<Blob, Map<number, StoredPhoto>>();

async function store(blob: PhotoBlob, businessType: number, preSign: () => Promise<PreSigning>): Promise<Storing> {
  const known = stored.get(blob)?.get(businessType);
  if (known) return { photo: known };
  const signed = await preSign();
  if ('failure' in signed) return signed;
  const { data, headers } = await uploadFileToVexa(blob, signed.preSignUrl);
  if (data !== '') return { failure: null };
  const imageHash = headers?.etag?.replaceAll('"', '');
  const photo = { ...signed.photo, ...(imageHash !== undefined && { imageHash }) };
  stored.set(blob, new Map(stored.get(blob)).set(businessType, photo));
  return { photo };
}

/** Stores a receipt, a photo of picked-up goods or a voucher. */
export const storeByKey = (blob: PhotoBlob, businessType: number): Promise<Storing> =>
  store(blob, businessType, async () => {
    const answer = await generatePreSignUrl({
      operationType: preSignUrlOperationTypeEnum.UPLOAD,
      privateFlag: true,
      key: uuid(),
      businessType,
    });
    if (!answer.success || !answer.data) return { failure: answer };
    const { preSignUrl, imageKey, imageUrl, internalPreSignUrl: imageInternalUrl, imageBucket } = answer.data;
    return { preSignUrl, photo: { imageKey, imageUrl, imageInternalUrl, imageBucket } };
  });

/** Stores any other photo. */
export const storeByName = (blob: PhotoBlob, businessType: number, name = uploadName(blob)): Promise<Storing> =>
  store(blob, businessType, async () => {
    const answer = await baseGeneratePreSignUrl({ fileNames: [name], businessType });
    const [first] = (answer.success && answer.data) || [];
    if (!first) return { failure: answer };
    const { preSignUrl, objectKey: imageKey, ossUrl: imageUrl, ossInternalUrl: imageInternalUrl, objectId } = first;
    return { preSignUrl, photo: { imageKey, imageUrl, imageInternalUrl, objectId } };
  });
