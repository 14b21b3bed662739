/*
 * Shows a heading with a count above the picture tiles of one kind of proof. It keeps no pictures
 * itself: adding and removing go straight to the caller, whose new images then change both the
 * tiles and the count.
 */
import { Text, View } from 'react-native';
import { PhotoTiles } from '#/components/form/PhotoTiles';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ProofImage } from './bindingRecords';

interface Props {
  label: string;
  /**
   * Only decides whether the word for optional stands beside the label; nothing here checks that a
   * required picture is there.
   */
  isRequired: boolean;
  images: readonly ProofImage[];
  /**
   * Used for the count and for the tiles alike, so both speak of the same limit.
   */
  max: number;
  onAdd: () => void;
  /**
   * The index is a place in images, so the caller must remove from a list in that same order.
   */
  onRemove: (index: number) => void;
}

/** Pictures of one kind, with room for more. */
export function ImageSection({ label, isRequired, images, max, onAdd, onRemove }: Props) {
  const s = useStyles();
  return (
    <View style={s.section}>
      <View style={s.head}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {label}
        </Text>
        {!isRequired && <Text style={s.fontSubtitle12}>{t('warrantyBindingOptional')}</Text>}
        <View style={s.flex1} />
        <Text style={s.count}>{t('warrantyBindingImageCount', { current: images.length, max })}</Text>
      </View>
      <PhotoTiles label={label} photos={images} max={max} onAdd={onAdd} onRemove={onRemove} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  section: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  count: {
    paddingHorizontal: 6,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: c.text2,
    backgroundColor: c.field,
  },
}));
