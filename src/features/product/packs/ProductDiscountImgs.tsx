/*
 * Lays pictures out in a row that scrolls sideways and adds the number of goods beside it when
 * there are more than a few. The number stands outside the scroll view, so it stays in sight while
 * the pictures move.
 */
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';

/**
 * Up to this many goods the pictures stand alone; a fourth good brings the text with the count 4.
 */
const UNCOUNTED = 3;

/** Pictures of the goods in a closed pack. */
export function ProductDiscountImgs({ items }: { items: ReadonlyArray<{ path: string | null }> }) {
  // An item without a path keeps its slot with the field colour, so slots and count agree.
  const s = useStyles();
  return (
    <View style={s.line}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.flex1} contentContainerStyle={s.pictures}>
        {items.map(({ path }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the goods of a pack keep their places
          <View key={place} style={s.slot}>
            {path && <VexaImage source={{ uri: path }} resizeMode="contain" style={s.picture} />}
          </View>
        ))}
      </ScrollView>
      {items.length > UNCOUNTED && <Text style={s.fontSubtitle14}>{t('parkedPieces', [items.length])}</Text>}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  pictures: { gap: 8 },
  slot: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  picture: { width: 64, height: 64 },
}));
