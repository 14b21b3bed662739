/*
 * Draws one bound order as a row of picture, name, count and order number. The content is built
 * first and then put into either a plain view or a pressable one, depending on whether the caller
 * gave a handler. Picture address and order number come from the helpers in relation, so the row
 * itself holds no rules about them.
 */
import Wrench from 'lucide-react-native/icons/wrench';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { no_product_img } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { labelled, t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { times } from '#/shell/utils/amounts';
import type { RelatedOrderInfo } from '../orderRecords';
import { numberOfRelated, pictureOfRelated } from './relation';

interface Props {
  relatedInfo: RelatedOrderInfo;
  imagePrefix?: string;
  /**
   * Only picks the placeholder: a wrench in place of the general product picture.
   */
  isWarranty?: boolean;
  /**
   * Only draws the arrow; whether the row reacts hangs on onPress alone.
   */
  hasArrow?: boolean;
  /** Without it the row can't be pressed. */
  onPress?: () => void;
}

/** An order that is bound to the one on show. */
export function RelatedRow({ relatedInfo, imagePrefix, isWarranty, hasArrow, onPress }: Props) {
  const s = useStyles();
  const colors = useColors();
  const uri = pictureOfRelated(relatedInfo, imagePrefix);
  // The count shown is the first of relatedSkuNum, skuNum and 1 that isn't empty or zero: a
  // relatedSkuNum of 0 with a skuNum of 2 shows 2.
  const { relatedSkuName, relatedSkuNum, skuNum } = relatedInfo;
  const content = (
    <>
      <View style={s.ground}>
        <VexaImage source={{ uri }} placeholder={isWarranty ? Wrench : no_product_img} style={s.picture} />
      </View>
      <View style={s.words}>
        <View style={s.head}>
          <Text numberOfLines={2} style={[s.fontTitle16, s.flex1]}>
            {relatedSkuName}
          </Text>
          <Text style={s.fontSubtitle14}>{times(relatedSkuNum || skuNum || 1)}</Text>
        </View>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {labelled(t('orderNumberSimple')) + numberOfRelated(relatedInfo)}
        </Text>
      </View>
      {hasArrow && <Picture source={more_black} size={16} color={colors.text3} />}
    </>
  );
  // Both forms share the row style, so the layout is the same with and without a handler.
  if (!onPress) return <View style={s.row}>{content}</View>;
  return (
    <RowTouchable style={s.row} onPress={onPress}>
      {content}
    </RowTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  ground: { width: 56, height: 56, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 56, height: 56 },
  words: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
}));
