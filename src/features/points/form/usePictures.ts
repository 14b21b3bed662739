import { useState } from 'react';
import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { storeByName } from '#/features/order/photos/storePhoto';
import { uriToBlob } from '#/features/order/photos/uriToBlob';
import { pickPhotos } from '#/features/scan/capture/pickPhotos';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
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

export interface Pictures {
  list: readonly PointsPicture[];
  isChoosing: boolean;
  add: () => void;
  close: () => void;
  take: (from: 'camera' | 'album') => void;
  remove: (index: number) => void;
}

/** The pictures of a form. The screen is covered until all that were chosen are stored: none goes out without them. */
export function usePictures(): Pictures {
  const [list, setList] = useState<readonly PointsPicture[]>([]);
  const [isChoosing, setChoosing] = useState(false);

  async function take(from: 'camera' | 'album'): Promise<void> {
    const room = MOST_PICTURES - list.length;
    const uris = await pickPhotos(from, room);
    await KivLoading.during(async () => {
      for (const uri of uris.slice(0, room)) {
        const picture = await uploadPic(uri);
        if (picture) setList((now) => [...now, picture]);
      }
    });
  }
  return {
    list,
    isChoosing,
    add: () => setChoosing(true),
    close: () => setChoosing(false),
    take(from) {
      setChoosing(false);
      take(from).catch((error: unknown) => {
        KivLog.e('usePictures', error);
        toast(t('pointsUploadImageFailed'));
      });
    },
    remove: (index) => setList((now) => now.filter((_, at) => at !== index)),
  };
}
