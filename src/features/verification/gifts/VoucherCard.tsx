/*
 * Shows the first photos of a receipt as a grid of thumbnails, and nothing at all when there are
 * none. The viewer gets the same shortened list as the grid, so the index of the pressed photo
 * fits both.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { viewPhotos } from '#/components/images/viewPhotos';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';

/**
 * Of 8 addresses the first 6 are kept; the other two are missing from the viewer as well.
 */
const MOST = 6;

/** Photos of the receipt; a press shows them full screen. */
export function VoucherCard({ urls }: { urls?: readonly string[] | null }) {
  const s = useStyles();
  // Null, undefined and an empty list all end as an empty array here.
  const images = urls?.slice(0, MOST) ?? [];
  if (!images.length) return null;
  return (
    <View style={s.card}>
      <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
        {t('receiptVoucher')}
      </Text>
      <View style={s.photos}>
        {images.map((uri, index) => (
          <KivTouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: a photo may have been added twice
            key={index}
            aria-label={t('viewPicture', [index + 1])}
            timeOut={500}
            onPress={() => viewPhotos(images, index)}
          >
            <VexaImage source={{ uri }} style={s.photo} />
          </KivTouchableOpacity>
        ))}
      </View>
    </View>
  );
}

/**
 * Three photos fill a row exactly: 3 × 106 + 2 × 8 = 334. Six therefore make two rows, and a wider
 * photo or gap would break the row after two.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
  photos: { maxWidth: 334, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: 106, height: 106, borderRadius: 4, backgroundColor: c.field },
}));
