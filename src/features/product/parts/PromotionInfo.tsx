/*
 * Lists what a product offers: a row for each promotion, with a tag on the left and its content
 * beside it, and a last row that leads to the discount packs. A notice about cashback stands above
 * the list, outside the scrolling part, as soon as one promotion is a return activity. The rows
 * share one set of styles, so that tags and contents line up.
 */
import { ScrollView, Text, View } from 'react-native';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { Actions } from '#/shell/Actions';
import { promotionLabelEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import type { ProductSuits, Promotion } from '../detail/productRecords';
import { useSaleKind } from '../saleKind';
import { PromotionContent } from './PromotionContent';
import { isReturnActivity } from './promotions';

interface PromotionInfoProps {
  /**
   * Both this and productSuits may be undefined or null; the list or the row of packs is then left
   * out.
   */
  promoInfos?: readonly Promotion[] | null;
  productSuits?: ProductSuits | null;
  /** For the page of packs, which may have to authorize a customer. */
  authorizedScene?: number;
}

/** All promotions and discount packs of a product. */
export function PromotionInfo({ promoInfos, productSuits, authorizedScene }: PromotionInfoProps) {
  const s = useStyles();
  const colors = useColors();
  // Space for the bar at the bottom of the screen, so that the last row can be scrolled clear of
  // it.
  const { bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // Counts as 0 when the suits or their list are missing, which hides the row of packs.
  const packs = productSuits?.packList?.length ?? 0;
  const { prefix, pageFrom } = useSaleKind();
  // The route's name depends on the kind of sale: its prefix is put before "ProductsDiscount", so
  // a route must exist for each prefix. pageFrom is added when it has a value; otherwise the key
  // is absent, not undefined.
  const openPacks = () =>
    Actions.push({ routeName: `${prefix}ProductsDiscount`, props: { authorizedScene, ...(pageFrom && { pageFrom }) } });
  return (
    <View style={[s.flex1, { paddingBottom: bottomBarHeight }]}>
      {promoInfos?.some(isReturnActivity) && (
        <View style={s.banner}>
          <Picture source={errorIcon} size={14} color={colors.attentionText} />
          <Text style={s.bannerWord}>{t('actualCashback')}</Text>
        </View>
      )}
      <ScrollView style={s.flex1}>
        {promoInfos?.map((promotion, index) => (
          <View key={promotion.promId ?? index} style={s.row}>
            <PromotionTag promotion={promotion} />
            <PromotionContent promotion={promotion} />
          </View>
        ))}
        {packs > 0 && (
          <VexaTouchable style={s.row} onPress={openPacks}>
            <Tag word={t('discountedPackage')} />
            <Text style={[s.fontTitle14, s.flex1]}>{`${t('totalSimple')}${packs}${t('style')}`}</Text>
            <Picture source={more_black} size={16} color={colors.text3} />
          </VexaTouchable>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * A promotion without a type name gets an empty box instead of a tag, which keeps its content from
 * sliding to the left edge.
 */
function PromotionTag({ promotion: { promTypeName, promotionLabel } }: { promotion: Promotion }) {
  const s = useStyles();
  if (!promTypeName) return <View style={s.noTag} />;
  return <Tag word={promTypeName} isDeposit={promotionLabel === promotionLabelEnum.deliveryDeposit} />;
}

/**
 * The outer box reserves the column, the inner one is the visible frame and is as wide as its
 * word. The deposit styles come last in their arrays and so override the usual colours.
 */
function Tag({ word, isDeposit }: { word: string; isDeposit?: boolean }) {
  const s = useStyles();
  return (
    <View style={s.tagPlace}>
      <View style={[s.tagStyle, isDeposit && s.deposit]}>
        <Text numberOfLines={1} style={[s.tagWord, isDeposit && s.depositWord]}>
          {word}
        </Text>
      </View>
    </View>
  );
}

/**
 * The width of noTag must equal the minWidth of tagPlace, 48, or rows with and without a tag begin
 * at different places. The "80" put after a colour is its alpha in hex, 128 of 255 or about half,
 * so those colours must be in the six-digit form.
 */
const useStyles = makeStyles((c) => ({
  banner: {
    height: 30,
    marginBottom: 24,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    backgroundColor: c.attentionTint,
  },
  bannerWord: { flexShrink: 1, marginLeft: 4, fontSize: 12, lineHeight: 18, color: c.attentionText },
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 16, paddingBottom: 16 },
  noTag: { width: 48 },
  tagPlace: { minWidth: 48, paddingRight: 8, alignItems: 'flex-start' },
  tagStyle: {
    height: 18,
    marginTop: 1,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: `${c.actionText}80`,
  },
  tagWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
  deposit: { borderColor: `${c.attentionText}80` },
  depositWord: { color: c.attentionText },
}));
