/*
 * Shows the photos of a filed paper as square tiles that wrap into rows. A press only hands the
 * photo's index to `onView`, so the caller has to look it up in the same list, in the same order.
 */
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';

/** The photos of a filed paper. */
export function PhotoStrip({ photos, onView }: { photos: readonly string[]; onView: (index: number) => void }) {
  const s = useStyles();
  // The spoken labels count from 1 and `onView` from 0: photo 3 gives index 2.
  return (
    <View style={s.photos}>
      {photos.map((uri, index) => (
        <KivTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a paper may have the same photo twice
          key={index}
          role="button"
          aria-label={`${t('paperPhotos')} ${index + 1}`}
          timeOut={500}
          onPress={() => onView(index)}
        >
          <VexaImage source={{ uri }} resizeMode="cover" style={s.photo} />
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { width: 80, height: 80, borderRadius: 4, backgroundColor: c.field },
}));
