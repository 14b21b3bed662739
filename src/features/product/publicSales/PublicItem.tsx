/*
 * Draws one row of the goods for companies and opens its product page when pressed. PublicItem
 * gathers the tags and prices and leaves the layout to ListedProduct; open() records the click
 * before it pushes the page.
 */
import { memo } from 'react';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { setPublicProductListClick } from '#/shell/tracks/products';
import { ListedProduct, pageOf } from '../list/ListedProduct';
import { recordBussinessType } from '../list/saleTypes';
import type { ProductItem } from '../search/searchRecords';

interface Props {
  item: ProductItem;
  /** Stands before the path of the picture. */
  addrPrefix: string;
}

function open(item: ProductItem): void {
  const { userInfo, businessType } = getStore().getState().Common;
  setPublicProductListClick({
    shopId: userInfo.shopId ?? '',
    skuId: item.skuId ?? '',
    bussinessType: recordBussinessType(businessType),
  });
  Actions.push({ routeName: 'ProductDetail', props: pageOf(item) });
}

/** A row among the goods for companies. */
export const PublicItem = memo(function PublicItem({ item, addrPrefix }: Props) {
  // A copy, because the push below would otherwise change the array inside the listed item and add
  // the tag again on each render.
  const tags = [...(item.promLabelVo?.pfName ?? [])];
  // Number() lets both 1 and '1' count; a missing value becomes NaN and adds no tag.
  if (Number(item.qljqsp) === 1) tags.push(t('prototypeProduct'));
  const { skuPrice, plusPrice } = item;
  return (
    <ListedProduct
      item={item}
      addrPrefix={addrPrefix}
      price={skuPrice}
      plusPrice={plusPrice}
      tags={tags}
      onOpen={open}
    />
  );
});
