import { useEffect, useEffectEvent, useRef } from 'react';
import { Actions } from '#/shell/Actions';

/** What a page of a form gets from the pages that it opens. */
export interface Returned {
  /** The kind of page that has come back. */
  fromPage?: 'camera' | 'bank' | 'document';
  /** Tells one photo from the next: a page keeps what it was given. */
  photoId?: string;
}

/** Asks for the photo of a card. `take` runs once for each one that was asked for. */
export function usePhoto(
  { fromPage, photoId }: Returned,
  take: () => void,
): (photoType: 'idCard' | 'bankCard') => void {
  const takePhotoFlag = useRef(false);
  const onReturn = useEffectEvent(() => {
    if (fromPage !== 'camera' || !takePhotoFlag.current) return;
    takePhotoFlag.current = false;
    take();
  });
  useEffect(() => {
    if (photoId) onReturn();
  }, [photoId]);
  return (photoType) => {
    takePhotoFlag.current = true;
    Actions.push({ routeName: 'TakePicturePage', props: { photoType } });
  };
}
