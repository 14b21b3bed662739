/*
 * Takes a card photo from the shutter to the form. `take` stores the file's address, which turns
 * the camera off and the preview on; `confirm` compresses that file, puts its base64 text into the
 * store and goes back to the page that asked. Both run under one lock with common error handling,
 * and the files made on the way are collected so that they can be released.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { dataOf, PictureFailed } from '#/features/scan/capture/pictureResult';
import { useMadePictures } from '#/features/scan/capture/useMadePictures';
import { stripBase64Prefix } from '#/features/scan/media/mediaUtils';
import { type BackCamera, useBackCamera } from '#/features/scan/useBackCamera';
import { KivCamera } from '#/host/KivCamera';
import { KivNativeImageUtil } from '#/host/KivNativeImageUtil';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { uuid } from '#/shell/utils/records';
import { SHOWN } from '../model/ownIdentity';

/** Of an identity card, whose side the form has named, or of a bank card. */
export type CardKind = 'idCard' | 'bankCard';

/** In bytes: enough to read a card. */
const LARGEST = 1_048_576;

/**
 * Expects base64 without a prefix. A bank card is kept that way, while a side of the identity card
 * becomes a data URL, whose prefix `toIdCardDiscern` takes off again before sending.
 */
function keep(photoType: CardKind, base64: string): void {
  if (photoType === 'bankCard') {
    dispatch({ type: 'IdentityAuthentication/setBankCardBase64', bankCardBase64: base64 });
    return;
  }
  const photo = `data:image/jpeg;base64,${base64}`;
  const { idIsBoF } = getStore().getState().IdentityAuthentication;
  if (idIsBoF === 'front') dispatch({ type: 'IdentityAuthentication/setIdCardfrontImg', idCardfrontImg: photo });
  else dispatch({ type: 'IdentityAuthentication/setIdCardBackImg', idCardBackImg: photo });
}

interface CardPhoto {
  camera: BackCamera;
  /** The photo that was taken, until it is handed over. */
  photo?: string;
  isBusy: boolean;
  take: () => Promise<void>;
  retake: () => void;
  confirm: () => Promise<void>;
}

/** The photo of a card, for the form that has asked for it. */
export function useCardPhoto(photoType: CardKind): CardPhoto {
  const [photo, setPhoto] = useState<string>();
  const [isBusy, setBusy] = useState(false);
  // The camera is wanted only while there is no photo, so `retake` brings it back by clearing the
  // state.
  const camera = useBackCamera(!photo);
  const made = useMadePictures();
  const alone = useAlone();

  // Wraps `take` and `confirm`, so neither can run during the other. Whatever they throw ends here
  // as a log entry and a toast, and the page is usable again in either case.
  const working = (work: () => Promise<void>) =>
    alone(async () => {
      setBusy(true);
      try {
        await work();
      } catch (error) {
        KivLog.w('证件拍照失败', String(error));
        toast(t('mediaCapturePhotoFailed'), SHOWN);
      } finally {
        setBusy(false);
      }
    });

  return {
    camera,
    photo,
    isBusy,
    take: () =>
      working(async () => {
        const { uri } = dataOf(await KivCamera.takePhoto());
        made.add(uri);
        setPhoto(uri);
      }),
    retake(): void {
      // Releasing the files while `confirm` still compresses them would take its source away. The
      // lock is asked and not `isBusy`, which is only as fresh as the last render.
      if (alone.isLocked()) return;
      setPhoto(undefined);
      made.release();
    },
    confirm: () =>
      working(async () => {
        if (!photo) return;
        // Noted before the wait: whoever leaves during the compression must not have a photo
        // stored or pages popped afterwards.
        const isStillOnTop = notePage();
        const small = { maxByteSize: LARGEST, forceCompress: true, returnBase64: true };
        const { message, data } = await KivNativeImageUtil.compressImage({ uri: photo, ...small });
        // Registered before the check for base64, so that a file without usable content is
        // released as well.
        if (data) made.add(data.uri);
        // Caught by `working`. `photo` stays set, so the preview remains and the user can confirm
        // again or retake.
        if (!data?.base64) throw new PictureFailed(message);
        if (!isStillOnTop()) return;
        // Stored before the page is left, as the form reads the photo from the store when it
        // returns.
        keep(photoType, stripBase64Prefix(data.base64));
        const opener = photoType === 'bankCard' ? 'BankCardInfo' : 'IdCardInfo';
        // A fresh id for each photo: the effect in `usePhoto` depends on it and wouldn't run for a
        // second photo with the same one.
        Actions.popToWithProps(opener, { fromPage: 'camera', photoId: uuid() });
      }),
  };
}
