import { memo } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import type { ProductItem } from '../search/searchRecords';
import { NotForNow } from './NotForNow';

interface Props {
  item: ProductItem;
  /** Stands before the path of the picture. */
  addrPrefix: string;
  price?: ProductItem['skuPrice'];
  plusPrice?: ProductItem['plusPrice'];
  tags?: readonly string[] | null;
  /** Keep it the same between renders. */
  onOpen: (item: ProductItem) => void;
}

/** What a product's page is opened with: goods that aren't for sale have no price. */
export const pageOf = ({ skuId, skuPrice, marketable }: ProductItem) =>
  marketable === true ? { skuId, skuPrice } : { skuId };

/** A row of a product list. What can't be sold now is covered, and opens as well. */
export const ListedProduct = memo(function ListedProduct(props: Props) {
  const { item, addrPrefix, price, plusPrice, tags, onOpen } = props;
  const s = useStyles();
  const { skuId, skuName, mainPic } = item;
  const open = () => onOpen(item);
  return (
    <View style={s.grow}>
      <ProductBaseComponent
        item={{ name: skuName, url: mainPic ? addrPrefix + mainPic : undefined, price, plusPrice }}
        noPriceText
        tags={tags ?? undefined}
        code={skuId}
        componentStyle={s.frame}
        style={s.grow}
        contentViewStyle={s.texts}
        onClick={open}
      />
      {item.marketable !== true && <NotForNow name={skuName} onPress={open} />}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  // As high as the product beside it.
  grow: { flexGrow: 1 },
  frame: { width: '100%', flexGrow: 1 },
  texts: { borderBottomWidth: 1, borderBottomColor: c.line },
}));
