/*
 * Shows the pictures of an application in a band of their own, and a press opens the pressed one
 * alone.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { PhotoStrip } from '#/components/images/PhotoStrip';
import { viewPhotos } from '#/components/images/viewPhotos';
import { t } from '#/i18n/i18n';
import { Band } from './Band';
import type { UpgradeApplication } from './upgradeRecords';

const MOST = 6;

/** The pictures that a circle friend has sent along; nothing when there are none. */
export function Attachments({ of, style }: { of: UpgradeApplication; style?: StyleProp<ViewStyle> }) {
  // Entries without a `url` go before the cut, so they take no place: of 8 entries with 2 empty
  // ones, 6 pictures show.
  const photos = (of.attachments ?? []).flatMap(({ url }) => url || []).slice(0, MOST);
  if (!photos.length) return null;
  return (
    <Band title={t('friendPapers')} style={style}>
      <PhotoStrip
        isInThrees
        label={t('friendPapers')}
        photos={photos}
        onView={(at) => viewPhotos([photos[at] ?? ''], 0)}
      />
    </Band>
  );
}
