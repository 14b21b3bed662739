import ImageUp from 'lucide-react-native/icons/image-up';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { ProofImage } from './records';

interface Props {
  label: string;
  isRequired: boolean;
  images: readonly ProofImage[];
  max: number;
  onAdd: () => void;
  onRemove: (index: number) => void;
}

/** Pictures of one kind, with room for more. */
export function ImageSection({ label, isRequired, images, max, onAdd, onRemove }: Props) {
  const s = useStyles();
  const colors = useColors();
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
      <View style={s.grid}>
        {images.map(({ uri, ossUrl }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a second press on a cross must not take the next picture
          <View key={index} style={s.tile}>
            <VexaImage source={{ uri: uri || ossUrl }} resizeMode="cover" style={s.picture} />
            <KivTouchableOpacity
              aria-label={`${t('delete')} ${label} ${index + 1}`}
              hitSlop={12}
              timeOut={500}
              style={s.remove}
              onPress={() => onRemove(index)}
            >
              <Text style={s.cross}>✕</Text>
            </KivTouchableOpacity>
          </View>
        ))}
        {images.length < max && (
          <KivTouchableOpacity aria-label={label} timeOut={500} style={[s.tile, s.add]} onPress={onAdd}>
            <Picture source={ImageUp} size={24} color={colors.text2} />
            <Text style={s.fontSubtitle12}>{`(${images.length}/${max})`}</Text>
          </KivTouchableOpacity>
        )}
      </View>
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
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { width: 80, height: 80, borderRadius: 4 },
  picture: { width: 80, height: 80, borderRadius: 4 },
  remove: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: c.ink,
  },
  cross: { fontSize: 10, lineHeight: 14, color: '#FFFFFF' },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: c.outline,
  },
}));
