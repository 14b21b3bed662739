/*
 * Draws a recommended product as a pressable row with its picture on a tile and its name beside
 * it. It keeps no state; a press hands the whole item to the parent, which decides what to open.
 */
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { VexaImage } from '#/kit/VexaImage';
import type { RecommendItem } from './strategyProducts';

/** A recommended product as one line of a module. */
export function ProductCard({ item, onPress }: { item: RecommendItem; onPress: (item: RecommendItem) => void }) {
  const s = useStyles();
  return (
    <RowTouchable hitSlop={4} style={s.card} onPress={() => onPress(item)}>
      <View style={s.tile}>
        <VexaImage source={{ uri: item.mainImage }} resizeMode="contain" style={s.picture} />
      </View>
      <Text numberOfLines={2} style={s.name}>
        {item.skuName}
      </Text>
    </RowTouchable>
  );
}

/**
 * Two lines of 20 fill the row's height of 40 exactly, so `numberOfLines`, `lineHeight` and
 * `height` must change together. `flex: 1` keeps a long name within the row.
 */
const useStyles = makeStyles((c) => ({
  card: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 40, height: 40, borderRadius: 4, overflow: 'hidden', backgroundColor: c.field },
  picture: { width: 40, height: 40 },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
}));
