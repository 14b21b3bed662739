import { memo } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { setPublicProductListClick } from '#/shell/tracks/products';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import { NotForNow } from '../list/NotForNow';
import { recordBussinessType } from '../list/saleTypes';
import type { ProductItem } from '../search/records';

interface Props {
  item: ProductItem;
  /** Stands before the path of the picture. */
  addrPrefix: string;
}

function open(props: { skuId: string; skuPrice?: ProductItem['skuPrice'] }): void {
  const { userInfo, businessType } = getStore().getState().Common;
  setPublicProductListClick({
    shopId: userInfo.shopId ?? '',
    skuId: props.skuId ?? '',
    bussinessType: recordBussinessType(businessType),
  });
  Actions.push({ routeName: 'ProductDetail', props });
}

/** A row among the goods for companies. */
export const PublicItem = memo(function PublicItem({ item, addrPrefix }: Props) {
  const s = useStyles();
  const { skuId, skuName, mainPic, skuPrice, plusPrice } = item;
  const tags = [...(item.promLabelVo?.pfName ?? [])];
  if (Number(item.qljqsp) === 1) tags.push(t('prototypeProduct'));
  return (
    <View style={s.grow}>
      <ProductBaseComponent
        item={{ name: skuName, url: mainPic ? addrPrefix + mainPic : undefined, price: skuPrice, plusPrice }}
        noPriceText
        tags={tags}
        code={skuId}
        componentStyle={s.frame}
        style={s.grow}
        contentViewStyle={s.texts}
        onClick={() => open({ skuId, skuPrice })}
      />
      {item.marketable !== true && <NotForNow name={skuName} onPress={() => open({ skuId })} />}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  // As high as the product beside it.
  grow: { flexGrow: 1 },
  frame: { width: '100%', flexGrow: 1 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
}));
