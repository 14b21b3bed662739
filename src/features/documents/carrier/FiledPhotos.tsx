/*
 * Asks for an address for each photo key and shows the photos in a strip.
 */
import { useEffect, useState } from 'react';
import { PhotoStrip } from '#/components/images/PhotoStrip';
import { t } from '#/i18n/i18n';
import { getPicUrl } from './carrierService';
import { showPhoto } from './showPhoto';

/** The photos of a filed document, which names them by their keys in private storage, joined by ",". */
export function FiledPhotos({ imageKeys }: { imageKeys: string }) {
  const [photos, setPhotos] = useState<readonly string[]>([]);
  useEffect(() => {
    let isShown = true;
    // All keys are asked for at once. Answers keep the order of the keys, and one without an
    // address becomes an empty text, so positions still match.
    const asked = imageKeys.split(',').map((imageKey) => getPicUrl({ imageKey }));
    void Promise.all(asked).then((answers) => {
      if (isShown) setPhotos(answers.map(({ data }) => data?.imgAccessUrl ?? ''));
    });
    // Stops a late answer from setting photos after unmounting or for earlier keys.
    return () => {
      isShown = false;
    };
  }, [imageKeys]);
  // Mapping over the keys fixes the number of slots: "a,b" gives two empty ones before any answer
  // is there.
  const keys = imageKeys.split(',');
  return (
    <PhotoStrip
      label={t('paperPhotos')}
      photos={keys.map((_, at) => photos[at] ?? '')}
      onView={(at) => void showPhoto(keys[at] ?? '')}
    />
  );
}
