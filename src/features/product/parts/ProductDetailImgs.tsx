/*
 * Shows the usable pictures as a strip of square frames that scrolls sideways. A press hands the
 * whole list and the position of the picture to the full-screen viewer.
 */
import { Image, ScrollView } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { viewPhotos } from '#/components/images/viewPhotos';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface DetailPicture {
  path?: string | null;
  /** Whether it is shown. */
  yn?: boolean | number | null;
}

interface Props {
  /**
   * Null or absent gives an empty strip.
   */
  productDetailImg?: readonly DetailPicture[] | null;
  /** Before every path. */
  imagePrefix?: string;
}

/** The product's pictures in a row; a press shows them full screen. @public */
export function ProductDetailImgs({ productDetailImg, imagePrefix = '' }: Props) {
  const s = useStyles();
  // Entries without a path or with a falsy `yn` are dropped before drawing, so positions in the
  // strip and in the viewer agree. Of three pictures with the second hidden, the third gets index
  // 1 and is labelled as number 2. The full address also serves as the key, so paths should not
  // repeat.
  const images = (productDetailImg ?? []).flatMap(({ path, yn }) => (path && yn ? [imagePrefix + path] : []));
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.strip}>
      {images.map((uri, index) => (
        <KivTouchableOpacity
          key={uri}
          aria-label={t('viewPicture', [index + 1])}
          style={s.frame}
          onPress={() => viewPhotos(images, index)}
        >
          <Image source={{ uri }} resizeMode="contain" style={s.picture} />
        </KivTouchableOpacity>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  strip: { gap: 8, paddingHorizontal: 12 },
  frame: {
    width: 100,
    height: 100,
    borderWidth: 1,
    borderColor: c.line,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: c.field,
  },
  picture: { width: '100%', height: '100%' },
}));
