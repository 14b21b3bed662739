/*
 * Shows the products that match a search, ten to a page, each with a button that opens the form
 * for moving it. The list hook calls the loader with the search key and a page index, and its
 * records and loading state go straight into the row list. Pressing the plus hands the whole
 * record on to the form's route.
 */
import Plus from 'lucide-react-native/icons/plus';
import { View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useRecords } from '#/components/list/useRecords';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { GoodsLine } from '../GoodsLine';
import { pictureOf } from '../goods/pictureOf';
import { RowList } from '../goods/RowList';
import { withShop } from '../goods/withShop';
import { openTransferForm } from './openTransferForm';
import type { TransferProduct } from './transferRecords';
import { getProductList } from './transferService';

/**
 * The page index goes up by one for the gateway: page 0 asks for `pageNum` 1, page 1 for 2. The
 * tenant is read from the store at each call, not once for the whole list.
 */
function loadProducts({ skuQueryKey }: { skuQueryKey: string }, page: number) {
  const { tenantId } = getStore().getState().Common.userInfo;
  return withShop(({ id: whId }) => getProductList({ tenantId, whId, skuQueryKey, pageNum: page + 1, pageSize: 10 }));
}

/**
 * Serves both the record hook and the row list, so both tell products apart by the same value.
 */
const keyOf = ({ outSkuId }: TransferProduct) => outSkuId;
const renderProduct = (product: TransferProduct) => <ProductRow product={product} />;

/** Products that can be moved, found by code or name. */
export function ProductResults({ skuQueryKey }: { skuQueryKey: string }) {
  const { records, loadingState, refreshing, onRefresh, onLoadMore } = useRecords({
    load: loadProducts,
    first: { skuQueryKey },
    keyOf,
  });
  return (
    <RowList
      data={records}
      keyExtractor={keyOf}
      renderItem={renderProduct}
      {...{ loadingState, refreshing, onRefresh, onLoadMore }}
      empty={<ListEmptyImage text={t('noProductsFound')} />}
    />
  );
}

/**
 * A product without a name still gets a label on its button, made of the word for adding alone.
 */
function ProductRow({ product }: { product: TransferProduct }) {
  const s = useStyles();
  const { actionText } = useColors();
  return (
    <View style={s.row}>
      <View style={s.flex1}>
        <GoodsLine
          picture={pictureOf(product)}
          code={t('itemCodeFormatted', [product.outSkuId])}
          name={product.skuName}
          facts={[]}
        />
      </View>
      <KivTouchableOpacity
        aria-label={`${t('add')} ${product.skuName ?? ''}`}
        style={s.plus}
        onPress={() => openTransferForm(product)}
      >
        <Picture source={Plus} size={20} color={actionText} />
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * The button measures 44 around an icon of 20, which leaves 12 on each side. With the row's right
 * padding of 4 the icon stands 16 from the edge.
 */
const useStyles = makeStyles((c) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    paddingRight: 4,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  plus: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
