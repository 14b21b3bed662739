/*
 * Shows one item in a sheet with a notice, its goods code, picture, name, origin and quantity, and
 * asks staff to confirm or cancel. It decides nothing: cancel and the sheet's own close both call
 * onClose, confirm calls onConfirm, and the caller must hide the sheet and send what is needed.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { PageFoot } from '#/components/page/PageFoot';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { times } from '#/shell/utils/amounts';
import { tipsIcon } from './pictures';
import type { PickupItem } from './shipmentRecords';
import { Origin, TaggedGoods } from './TaggedGoods';
import type { FontStyle } from './templates';

interface Props {
  /**
   * The prefix travels with the item because the popup does not read the order from the store;
   * without it the bare imgUrl is used as the address.
   */
  productItem: PickupItem & { imagePrefix?: string };
  fontStyle?: FontStyle;
  title: string;
  onClose: () => void;
  onConfirm: () => void;
}

/** For goods without a code: staff compare them with what is shown. */
export function ShipmentConfirmPopup({ productItem, fontStyle, title, onClose, onConfirm }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { imagePrefix = '', imgUrl } = productItem;
  const buttons = (
    <PageFoot>
      <KivButton
        kind="second"
        title={t('cancel')}
        style={s.flex1}
        contentContainerStyle={s.height48}
        onPress={onClose}
      />
      <KivButton
        kind="main"
        title={t('confirmation')}
        style={s.flex1}
        contentContainerStyle={s.height48}
        onPress={onConfirm}
      />
    </PageFoot>
  );
  return (
    <Sheet title={title} foot={buttons} onClose={onClose}>
      <View style={s.notice}>
        <Picture source={tipsIcon} size={16} color={colors.attentionText} />
        <Text style={s.noticeText}>{t('checkProductConsistency')}</Text>
      </View>
      <View style={s.body}>
        <Text selectable style={[s.fontTitle16, s.fontBold]}>
          {t('goodsCode') + productItem.skuId}
        </Text>
        <View style={s.goods}>
          <GoodsPicture uri={imgUrl && imagePrefix + imgUrl} />
          <View style={s.words}>
            <TaggedGoods name={productItem.skuName} fontStyle={fontStyle} />
            <Origin item={productItem} />
          </View>
          <Text style={[s.fontTitle16, s.fontMedium]}>{times(productItem.itemCount)}</Text>
        </View>
      </View>
    </Sheet>
  );
}

/**
 * flexShrink on noticeText lets a long translation wrap beside the icon instead of running past
 * the edge; words takes the room that the picture and the quantity leave.
 */
const useStyles = makeStyles((c) => ({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  noticeText: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  body: { gap: 12, padding: 12 },
  goods: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
}));
