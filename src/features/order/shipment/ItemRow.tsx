/*
 * Lays out one item of an order as a row: its picture, tagged name, origin and, for clearance
 * goods, their code, above a line with its state. The button that starts a check shows while the
 * item is not verified; pressing it calls onCheck, and the caller decides what a check is. The row
 * keeps no state of its own, so a change shows when a new item comes in.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { StatusChip } from './StatusChip';
import { orderSkuTypeEnum, type PickupItem } from './shipmentRecords';
import { Origin, TaggedGoods } from './TaggedGoods';
import { isClearanceOrderTypes, templateOf } from './templates';

interface Props {
  item: PickupItem;
  imagePrefix?: string;
  onCheck: () => void;
}

/** Goods of an order, and the way to check them. */
export function ItemRow({ item, imagePrefix = '', onCheck }: Props) {
  const s = useStyles();
  const { templetType, skuTempletCode, imgUrl } = item;
  // The prefix is joined on only when imgUrl has text, so a bare prefix does not reach
  // GoodsPicture: "p/" and "a.png" give "p/a.png", while an empty imgUrl stays empty and brings up
  // the drawing.
  return (
    <View style={s.row}>
      <GoodsPicture uri={imgUrl && imagePrefix + imgUrl} />
      <View style={s.words}>
        <TaggedGoods name={item.skuName} fontStyle={templateOf(templetType)} />
        <Origin item={item} />
        {isClearanceOrderTypes.includes(templetType) && skuTempletCode ? (
          <Text numberOfLines={2} style={s.fontSubtitle12}>
            {t('clearanceCode', [skuTempletCode])}
          </Text>
        ) : null}
        <View style={s.state}>
          <StatusChip item={item} />
          {item.orderSkuType === orderSkuTypeEnum.notVerified && (
            <KivButton
              kind="second"
              title={t('shipmentVerification')}
              hitSlop={4}
              contentContainerStyle={[s.button, s.borderAllRed]}
              textStyle={[s.fontRed14, s.fontMedium]}
              onPress={onCheck}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  words: { flex: 1, gap: 4 },
  state: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  button: { height: 36, paddingHorizontal: 12 },
}));
