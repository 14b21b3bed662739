import { View } from 'react-native';
import { VexaImage } from '#/kit/VexaImage';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { makeStyles } from '../styles';

interface Props {
  /** What the photos are of. */
  label: string;
  photos: readonly string[];
  /** Three stand in a row, however wide it is. */
  isInThrees?: boolean;
  onView: (index: number) => void;
}

/** Photos that can be looked at, but not changed. */
export function PhotoStrip({ label, photos, isInThrees, onView }: Props) {
  const s = useStyles();
  return (
    <View style={[s.photos, isInThrees && s.threes]}>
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

const SIZE = 80;
const GAP = 8;

const useStyles = makeStyles((c) => ({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  threes: { width: 3 * SIZE + 2 * GAP },
  photo: { width: SIZE, height: SIZE, borderRadius: 4, backgroundColor: c.field },
}));
