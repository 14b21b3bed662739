/*
 * Shows one product through `ProductBaseComponent`, with a strip of promotion labels at its foot,
 * and opens the product's page when pressed. A product that isn't marketable gets `NotForNow` on
 * top, with a press handler of its own. Both presses run through `open`, which records the click
 * and then navigates; only the uncovered one hands the price along.
 */
import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { getStore } from '#/shell/store';
import { setProductListClick } from '#/shell/tracks/products';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import type { ProductItem } from '../search/searchRecords';
import { NotForNow } from './NotForNow';
import { presellTypeEnum, recordBussinessType } from './saleTypes';

interface Props {
  item: ProductItem;
  /** Stands before the path of the picture. */
  addrPrefix: string;
  /**
   * Decides on the two product badges, and goes into the click record by way of
   * `recordBussinessType`.
   */
  businessType: string;
}

/**
 * Gives undefined for a type that matches no entry, and the picture then gets no tag.
 */
const preSaleText = (presellType: ProductItem['presellType']): string | undefined =>
  Object.values(presellTypeEnum()).find(({ type }) => type === presellType)?.text;

/** A row of the product list. What can't be sold now is covered, and opens as well. */
export const SkuItem = memo(function SkuItem({ item, addrPrefix, businessType }: Props) {
  const s = useStyles();
  const { skuId, skuName, skuPrice, mainPic, promLabelVo } = item;
  const isNormal = businessType === sales.NORMAL.key;
  // Anything but a plain `true` counts as not for sale, so a product whose `marketable` is missing
  // is covered too.
  const isMarketable = item.marketable === true;
  const open = (props: { skuId: string; skuPrice?: ProductItem['skuPrice'] }) => {
    // Read at the press and not through a hook: the record gets the shop of that moment, and the
    // row doesn't render again when user data changes.
    const shopId = getStore().getState().Common.userInfo.shopId ?? '';
    setProductListClick({ shopId, skuId: skuId ?? '', bussinessType: recordBussinessType(businessType) });
    Actions.push({ routeName: 'ProductDetail', props });
  };
  return (
    <View style={s.grow}>
      <ProductBaseComponent
        item={{
          name: skuName,
          url: mainPic ? addrPrefix + mainPic : undefined,
          price: skuPrice,
          plusPrice: item.plusPrice,
          hidePrice: item.hidePrice,
        }}
        noPriceText
        code={skuId}
        imgTag={preSaleText(item.presellType)}
        isQuorlaProduct={isNormal && item.itemType === 1}
        isMarketOwnProduct={isNormal && item.skuType === 0}
        componentStyle={s.frame}
        style={s.grow}
        contentViewStyle={s.texts}
        bottomCon={<Labels labels={promLabelVo} />}
        onClick={() => open({ skuId, skuPrice })}
      />
      {!isMarketable && <NotForNow name={skuName} onPress={() => open({ skuId })} />}
    </View>
  );
});

/** Running promotions, on one line that can be pushed aside. */
function Labels({ labels }: { labels: ProductItem['promLabelVo'] }) {
  const s = useStyles();
  // The set drops repeated names, as they serve as React keys below: A, B, A gives two labels, A
  // and B. A missing list makes an empty set.
  const names = new Set(labels?.pfName);
  // The members' discount is enough for a strip, even with no promotion name.
  if (!names.size && !labels?.plusDiscount) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.labels}>
      {[...names].map((name) => (
        <View key={name} style={s.label}>
          <Text style={s.labelWord}>{name}</Text>
        </View>
      ))}
      {labels?.plusDiscount && (
        <View style={[s.label, s.members]}>
          <GradientGround colors={DARK_GOLD} />
          <Text style={[s.labelWord, s.membersWord]}>{t('plus95Discount')}</Text>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * Kept outside the component, so the gradient gets the same array on each render.
 */
const DARK_GOLD = ['#302E2E', '#6B5330'];

/**
 * The members' label has no border and a side padding of 5, which equals the 4 plus 1 of the
 * bordered labels; `overflow` clips its gradient to the rounded corners. The `80` appended to the
 * border colour is an alpha of about one half, so `actionText` has to be a six-digit hex colour.
 */
const useStyles = makeStyles((c) => ({
  // As high as the product beside it.
  grow: { flexGrow: 1 },
  frame: { width: '100%', flexGrow: 1 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
  labels: { gap: 4 },
  label: {
    height: 18,
    paddingHorizontal: 4,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: `${c.actionText}80`,
    borderRadius: 2,
  },
  labelWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
  members: { paddingHorizontal: 5, borderWidth: 0, overflow: 'hidden' },
  membersWord: { color: '#F5D9A6' },
}));
