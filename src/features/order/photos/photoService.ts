import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { preSignUrlOperationTypeEnum } from '../photoEnums';
import type { PhotoBinding } from './photoRecords';

interface PreSigned {
  imageKey: string;
  preSignUrl: string;
  imageUrl: string;
  internalPreSignUrl: string;
  imageBucket: string;
}
interface PreSignedObject {
  objectKey: string;
  preSignUrl: string;
  ossUrl: string;
  ossInternalUrl: string;
  objectId: string;
  fileName: string;
}

/** Gives an address that takes one picture. */
export const generatePreSignUrl = (params: {
  operationType: (typeof preSignUrlOperationTypeEnum)[keyof typeof preSignUrlOperationTypeEnum];
  privateFlag: boolean;
  key: string;
  businessType: number;
}) => request<PreSigned>({ functionId: 'app.file.oss.generatePreSignUrl', method: 'POST', params });

/** Gives an address for each picture. */
export const baseGeneratePreSignUrl = (params: { fileNames: readonly string[]; businessType: number }) =>
  request<readonly PreSignedObject[]>({
    functionId: 'app.base.oss.generatePreSignUrl',
    method: 'POST',
    params,
  });

/** Puts a picture where its pre-signed address leads. Storage answers with an empty body. */
export const uploadFileToVexa = (data: Blob, baseURL: string) =>
  request<string>({
    sys: 'kivfileUploadWithUrl',
    method: 'put',
    headers: { 'content-type': 'image/jpeg' },
    baseURL,
    url: '',
    data,
  }) as Promise<ServiceResult<string> & { headers?: Record<string, string> }>;

/** Sends a voucher to the store's cashier. */
export const saveAndPush = (params: PhotoBinding) =>
  request({ functionId: 'app.image.upload.pushMsg', method: 'post', params });

/** @public */
export const deletePic = (params: object) =>
  request({ functionId: 'app.file.oss.deleteObject', method: 'post', params });

/** @public */
export const uploadFile = (params: { fileName: string; path: string }) =>
  request({
    sys: 'fileUpload',
    url: '/file/upload',
    name: 'imageFile',
    fileName: params.fileName,
    mimeType: 'image/jpg',
    path: params.path,
    params,
  });

/** Applies for the discount for education. */
export const submit = (params: object) =>
  request({ functionId: 'app.appleEduDiscountForm.apply', method: 'POST', params });

/** What the check of a photo goes by; some photos bring more to compare it with. */
export interface PhotoQuestion {
  type: number;
  ossUrl?: string;
  imageHash?: string;
  [field: string]: unknown;
}
/** The checks that have refused a photo. */
export type RefusedChecks = ReadonlyArray<{ code: string }> | null;

export const imageValidate = (params: PhotoQuestion) =>
  request<RefusedChecks>({ functionId: 'app.ordering.image.validate', method: 'POST', params });
export const newImageValidate = (params: PhotoQuestion & { clientType: 1 }) =>
  request<RefusedChecks>({ functionId: 'app.ordering.image.validateByConfig', method: 'POST', params });
export const imageSaveAndBind = (params: PhotoBinding | { batchSaveAndBind: readonly PhotoBinding[] }) =>
  request({ functionId: 'app.ordering.image.saveAndBind', method: 'POST', params });
