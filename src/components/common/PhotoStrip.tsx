import { View } from 'react-native';
import { VexaImage } from '#/kit/VexaImage';
import { KivTouchableOpacity } from './KivTouchableOpacity';
import { makeStyles } from './styles';

interface Props {
  /** What the photos are of. */
  label: string;
  photos: readonly string[];
  onView: (index: number) => void;
}

/** Photos that can be looked at, but not changed. */
export function PhotoStrip({ label, photos, onView }: Props) {
  const s = useStyles();
  return (
    <View style={s.photos}>
      {photos.map((uri, index) => (
        <KivTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be there twice
          key={index}
          role="button"
          aria-label={`${label} ${index + 1}`}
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
