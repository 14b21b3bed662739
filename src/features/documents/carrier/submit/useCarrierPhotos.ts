import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { usePaperPhotos } from '../../papers/usePaperPhotos';
import { uploadFile } from '../carrierService';

/** The photos of a form are numbered; others of the same customer have lower numbers. */
const NUMBERS = ['4', '5', '6', '7', '8'];
export const MOST_PHOTOS = NUMBERS.length;

interface CarrierPhoto {
  imageKey: string;
  imgNo: string | undefined;
  /** The file that shows it here. */
  uri: string;
}

/** The photos of a carrier document, in private storage. `sessionId` names what belongs to one form. */
export const useCarrierPhotos = (sessionId: string) =>
  usePaperPhotos<CarrierPhoto>({
    most: MOST_PHOTOS,
    async store({ uri }, photos) {
      const { pin: userPin } = getStore().getState().Common.userInfo;
      const imgNo = NUMBERS.find((number) => photos.every((photo) => photo.imgNo !== number));
      const answer = await uploadFile({ userPin, sessionId, path: uri, fileName: t('image'), imgNo });
      if (answer.success && answer.data) return { imageKey: answer.data.imageKey, imgNo, uri };
      sayFailure(answer, 'requestFailed', 2000);
      return undefined;
    },
  });
