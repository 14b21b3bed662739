/*
 * Shows the pictures of a form as tiles under an optional heading. The list and the calls that add
 * to it or remove from it belong to the pictures object of the caller, and the tiles get the same
 * MOST_PICTURES limit that usePictures works with.
 */
import { PhotoTiles } from '#/components/form/PhotoTiles';
import { t } from '#/i18n/i18n';
import { FormItem } from './FormItem';
import { ImageScanLine } from './ImageScanLine';
import { MOST_PICTURES, type Pictures } from './usePictures';

const TILE = 64;

/** The pictures that prove something. */
export function PicturesItem({ pictures, isScanned }: { pictures: Pictures; isScanned?: boolean }) {
  return (
    <FormItem label={t('pointsAttachment')} required={false}>
      <PhotoTiles
        label={t('pointsAttachment')}
        photos={pictures.list}
        max={MOST_PICTURES}
        size={TILE}
        cover={isScanned && <ImageScanLine />}
        onAdd={pictures.add}
        onRemove={pictures.remove}
      />
    </FormItem>
  );
}
