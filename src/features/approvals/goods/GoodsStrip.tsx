/*
 * Lays the pictures of plan lines in a row that scrolls sideways, with the number of pieces fixed
 * at its right. `total` comes from the caller and isn't added up from `lines`, so the two must be
 * kept in step there.
 */
import { ScrollView, Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { PlanLine } from '../delivery/deliveryRecords';

/** Pictures of goods side by side, and how many pieces they are together. */
export function GoodsStrip({ lines, total }: { lines: readonly PlanLine[]; total: number }) {
  const s = useStyles();
  // Each `skuId` is a React key and must occur once in `lines`. An empty picture address is passed
  // as undefined.
  return (
    <View style={s.strip}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.flex1} contentContainerStyle={s.pictures}>
        {lines.map(({ skuId, completeMainPic }) => (
          <GoodsPicture key={skuId} uri={completeMainPic || undefined} />
        ))}
      </ScrollView>
      <View style={s.total}>
        <Text style={s.fontSubtitle14}>{t('parkedPieces', [total])}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  strip: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pictures: { gap: 8 },
  total: { minWidth: 56, alignItems: 'flex-end' },
}));
