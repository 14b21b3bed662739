/*
 * Lists the products found for a scanned code and opens the one that is pressed. The request comes
 * from the store, where the look-up left it; the rows, loading state and failure flag come back
 * through the same `scanProductList` model. A hook empties those rows before loading and hands out
 * the load function for another try. While there are no rows, `Nothing` tells loading, failure and
 * an empty result apart.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useOwnRows } from '#/components/list/useOwnRows';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum as loadingStates, productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { openPage } from '../detail/openPage';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import type { ProductItem } from './searchRecords';

/**
 * Typed as plain strings so that `includes` accepts any string, not just these keys.
 */
const publicSales: readonly string[] = [sales.PUBLIC_SALES.key, sales.PUBLIC_SALES_SELL_ON_CREDIT.key];
/**
 * Kinds of sale whose products open the ordinary detail page; for the others, the prototype page
 * opens.
 */
const ofShelf: readonly string[] = [sales.NORMAL.key, sales.NORMAL_SELL_ON_CREDIT.key, ...publicSales];

/** The products of a code, from the first page of the look-up that has led here. */
function useProductsOfCode(): () => void {
  // Copied once at the first render, so another try repeats this look-up even if the store's
  // request has changed since. `pageNum` stands after the spread and therefore wins: a stored page
  // 3 becomes 1.
  const [searchRequest] = useState(() => ({ ...getStore().getState().scanProductList.searchRequest, pageNum: 1 }));
  const empty = () => dispatch({ type: 'scanProductList/setProductListInfo' });
  // Empties first, so that rows of an earlier code aren't shown while this one loads. It serves
  // both as the start and as the reload after a failure.
  function load(): void {
    empty();
    void dispatch({ type: 'scanProductList/getProductList', searchRequest, refreshFlag: true });
  }
  // The rows lie in a shared model, so this page gives a way to fill them and one to empty them.
  useOwnRows('scanProductList', { begin: load, end: empty });
  return load;
}

interface Props {
  /** Kind of sale in which the code was scanned. */
  sourceType: string;
  data?: string;
  codeType?: string;
}

/** The products that a scanned code stands for, when it is several or none. */
export default function QrCodeProductListPage({ sourceType }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { productListInfo: products, loadingState, failed } = useSelect((state) => state.scanProductList);
  const load = useProductsOfCode();

  // Chooses by the `sourceType` of the route, the kind in which the code was scanned, and not by
  // the business type now in the store.
  const open = (product: ProductItem) => {
    const { skuId, skuPrice } = product;
    if (ofShelf.includes(sourceType)) openPage('ProductDetail', { skuId, skuPrice });
    else openPage('prototypeProductDetail', { skuId, prototypeItem: product });
  };
  return (
    <PageContainer title={t('searchProductList')} style={{ backgroundColor: colors.page }}>
      {products.length > 0 ? (
        <ScrollView>
          <View style={s.list}>
            {products.map((product, i) => (
              <Product
                // biome-ignore lint/suspicious/noArrayIndexKey: several single pieces may have one sku
                key={`${product.skuId} ${i}`}
                product={product}
                isAlone={products.length === 1}
                onPress={() => open(product)}
              />
            ))}
          </View>
          <Text style={s.end}>
            {loadingState === loadingStates.complete && t('productListAllShowDes')}
            {loadingState === loadingStates.loading && t('loadingEllipsis')}
          </Text>
        </ScrollView>
      ) : (
        <Nothing loadingState={loadingState} failed={failed} onReload={load} />
      )}
    </PageContainer>
  );
}

interface NothingProps {
  loadingState: number;
  failed: boolean;
  onReload: () => void;
}

/**
 * Drawn while there are no rows. The order of the checks matters: loading comes first, so another
 * try shows its progress even if the failure flag is still set.
 */
function Nothing({ loadingState, failed, onReload }: NothingProps) {
  const s = useStyles();
  if (loadingState === loadingStates.loading) return <Text style={s.end}>{t('loadingEllipsis')}</Text>;
  if (failed) return <ErrorState onReload={onReload} />;
  // "Nothing found" needs a finished look-up. In any other state the area stays blank, so the
  // message doesn't flash up before the first request.
  return loadingState === loadingStates.end || loadingState === loadingStates.complete ? (
    <ListEmptyImage text={t('noProductForCode')} />
  ) : null;
}

/**
 * `isAlone` drops the `borderLine` style, which sets a product apart from others in the list.
 */
function Product({ product, isAlone, onPress }: { product: ProductItem; isAlone: boolean; onPress: () => void }) {
  const s = useStyles();
  const addrPrefix = useSelect((state) => state.scanProductList.addrPrefix);
  const businessType = useSelect((state) => state.Common.businessType);
  const { skuId, skuName, mainPic, skuPrice, sampleCode, promLabelVo, qljqsp } = product;
  // A copy, because the `push` below would otherwise change the array that lies in the store.
  // Missing labels give an empty list.
  const tags = [...(promLabelVo?.pfName ?? [])];
  // `Number` lets 1 and "1" count alike. The tag depends on the store's current business type and
  // appears for the two public kinds of sale.
  if (Number(qljqsp) === 1 && publicSales.includes(businessType)) tags.push(t('prototypeProduct'));
  return (
    <ProductBaseComponent
      item={{ name: skuName, url: addrPrefix + (mainPic ?? ''), price: skuPrice }}
      code={skuId}
      sampleCode={sampleCode}
      tags={tags}
      noPriceText
      contentViewStyle={!isAlone && s.borderLine}
      onClick={onPress}
    />
  );
}

/**
 * `end` serves both the line below the rows and the loading text that stands in for them, so a
 * change shows in both places.
 */
const useStyles = makeStyles((c) => ({
  list: { backgroundColor: c.card },
  end: { paddingVertical: 12, fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
}));
