import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/common/GoodsPicture';
import { KivButton } from '#/components/common/KivButton';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { closeIcon } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { tipsIcon } from './pictures';
import type { PickupItem } from './records';
import { Origin, TaggedGoods } from './TaggedGoods';
import type { FontStyle } from './templates';

interface Props {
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
  const { width, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const { imagePrefix = '', imgUrl } = productItem;
  return (
    <View style={[s.sheet, { width, paddingBottom: bottomBarHeight }]}>
      <View style={s.head}>
        <Text role="heading" style={[s.fontTitle18, s.fontBold]}>
          {title}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} style={s.close} onPress={onClose}>
          <Picture source={closeIcon} size={20} />
        </KivTouchableOpacity>
      </View>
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
          <Text style={[s.fontTitle16, s.fontMedium]}>{`×${productItem.itemCount}`}</Text>
        </View>
        <View style={s.buttons}>
          <KivButton kind="second" title={t('cancel')} style={s.flex1} onPress={onClose} />
          <KivButton kind="main" title={t('confirmation')} style={s.flex1} onPress={onConfirm} />
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card },
  head: { height: 52, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', top: 4, right: 0, padding: 12 },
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
  body: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, padding: 12 },
  goods: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
}));
