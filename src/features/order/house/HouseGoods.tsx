/*
 * Lists the goods of an order in one card and folds the list after the first five. The toggle
 * below only switches a local flag, from which each render cuts the visible lines afresh. Each
 * line takes its picture prefix from the order and the rest from its own record, with defaults for
 * missing values.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { no_product_img } from '#/components/images/icons';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { TaggedName } from '../detail/floors/TaggedName';
import { Card } from '../detail/master/parts';
import type { MasterOrderDetail, MasterOrderLine } from '../orderRecords';
import { masterLineTags } from '../rules/lineTags';

/** So many goods show at first. */
const FEW = 5;

/** What was ordered. A kitchen has many parts, so that most of them fold away. */
export function HouseGoods({ order }: { order: MasterOrderDetail }) {
  const s = useStyles();
  // Kept here alone, so the list is folded again whenever the card is mounted anew.
  const [showGoodsList, setShowGoodsList] = useState(false);
  const lines = order.customerOrderSubs ?? [];
  // With 7 lines, 5 show and the toggle names all 7. With exactly 5, all show and there is no
  // toggle, as the check below asks for more than FEW.
  const shown = showGoodsList ? lines : lines.slice(0, FEW);
  // The divider belongs to the line below it and is left out at index 0, so none stands above the
  // first or below the last line.
  return (
    <Card>
      {shown.map((line, at) => (
        <View key={line.skuUuid ?? line.skuId}>
          {at > 0 && <View style={s.divider} />}
          <Line order={order} line={line} />
        </View>
      ))}
      {lines.length > FEW && (
        <KivTouchableOpacity timeOut={500} style={s.toggle} onPress={() => setShowGoodsList(!showGoodsList)}>
          <Text style={s.fontSubtitle14}>{showGoodsList ? t('collapse') : t('showAllGoods', [lines.length])}</Text>
        </KivTouchableOpacity>
      )}
    </Card>
  );
}

/**
 * A line without a picture address gets no_product_img, which is also the placeholder of the
 * others. A missing price counts as 0 and a missing count as 1.
 */
function Line({ order, line }: { order: MasterOrderDetail; line: MasterOrderLine }) {
  const s = useStyles();
  // Just these three tags are handed on to TaggedName.
  const { yj, zp, gcj } = masterLineTags(line);
  return (
    <View style={s.line}>
      <View style={s.ground}>
        <VexaImage
          source={line.imgUrl ? { uri: (order.imagePrefix ?? '') + line.imgUrl } : no_product_img}
          placeholder={no_product_img}
          resizeMode="contain"
          style={s.picture}
        />
      </View>
      <View style={s.words}>
        <TaggedName name={line.skuName} tags={{ yj, zp, gcj }} />
        <View style={s.sum}>
          <Price size={20} amount={numberFixTwo(line.realPrice ?? 0)} />
          <Text style={[s.fontTitle18, s.fontBold]}>{times(line.itemCount ?? 1)}</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The picture of 48 is centred on a ground of 56, which leaves a rim of 4 on each side.
 */
const useStyles = makeStyles((c) => ({
  divider: { height: 1, marginVertical: 16, backgroundColor: c.line },
  line: { flexDirection: 'row', gap: 8 },
  ground: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: c.field,
  },
  picture: { width: 48, height: 48 },
  words: { flex: 1, gap: 8 },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { height: 44, alignItems: 'center', justifyContent: 'center' },
}));
