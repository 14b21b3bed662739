import { sayFailure } from '#/components/dialog/sayFailure';
import { storeByName } from '#/features/order/photos/storePhoto';
import { uriToBlob } from '#/features/order/photos/uriToBlob';
import { type FormPhotos, useFormPhotos } from '#/features/order/photos/useFormPhotos';
import { POINTS_EVIDENCE } from '../constants';

export const MOST_PICTURES = 5;

/** A picture of a form: where it is stored, which only its owners may see, and the file that shows it here. */
export interface PointsPicture {
  ossUrl: string;
  uri: string;
}

async function uploadPic(uri: string): Promise<PointsPicture | undefined> {
  const { photo, failure } = await storeByName(await uriToBlob(uri), POINTS_EVIDENCE);
  if (photo) return { ossUrl: photo.imageUrl, uri };
  sayFailure(failure, 'pointsUploadImageFailed');
  return undefined;
}

export type Pictures = FormPhotos<PointsPicture>;

export const usePictures = (): Pictures =>
  useFormPhotos({ most: MOST_PICTURES, upload: uploadPic, failed: 'pointsUploadImageFailed' });
