/*
 * Puts the detail page together: it loads the product, hands it to the selling and favourites
 * hooks, and draws the floors, the action bar and whatever opens over them. What is shown depends
 * on the detail state: a product with a sku id, the error state with a retry, or a skeleton until
 * one of the two is there. The floors name a panel through `setPanel`, and the panels clear it
 * when they close. The page also keeps the cart's count current and chooses how the cart opens.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { setProductDetailPV } from '#/shell/tracks/products';
import { useAlone } from '#/shell/useAlone';
import { afterDrawing } from '#/shell/whenIdle';
import { ProductDetailSkeleton } from '../parts/ProductDetailSkeleton';
import { getProductCarToDeatilByTenantConfig } from '../tenant/detailTenant';
import { ActionBar } from './ActionBar';
import { CollectNotice } from './CollectNotice';
import { CustomerStrip } from './CustomerStrip';
import { DetailPanels, type PanelName } from './DetailPanels';
import { DetailTitle } from './DetailTitle';
import { DetailFloors } from './floors/DetailFloors';
import { ofEducation } from './ofEducation';
import { openPage } from './openPage';
import { useDetailState } from './useDetailState';
import { useFavourite } from './useFavourite';
import { type Product, type ProductDetailProps, useProduct } from './useProduct';
import { useSelling } from './useSelling';
import { useShare } from './useShare';

/** Opens a page that may change the product. */
function openAndReturn(routeName: string, { reloadOnReturn }: Product): void {
  // Passing on the product's own reload is what separates this from a plain push: a page opened
  // here may change the favourites or the cart, and the detail would be stale on return.
  openPage(routeName, { pageFrom: 'ProductDetail' }, reloadOnReturn);
}

/** One product: what it costs, how it gets home, what comes with it, and the way into a sale. */
function ProductDetailView(props: ProductDetailProps) {
  const { pageFrom } = props;
  const s = useStyles();
  const alone = useAlone();
  const product = useProduct(props);
  const { detail, kind } = product;
  const { CartSheet, cartType } = kind;
  // The product has to come first, as both this hook and the one for favourites work on it.
  // `alone` is shared with them and with the customer strip.
  const selling = useSelling(product, alone);
  const { collectSuccessPopup, updateProductCollect } = useFavourite(product, pageFrom, alone);
  const openSharePage = useShare();
  // Undefined means that no panel is open.
  const [panel, setPanel] = useState<PanelName>();
  const [isCartOpen, setCartOpen] = useState(false);
  const failed = useDetailState((state) => state.failed);
  const bottomBarHeight = useSelect((state) => state.commonModelStyles.bottomBarHeight);
  // A deposit is not counted as a page view. For other kinds, a change of `kind` while the page
  // stays mounted counts again.
  useEffect(() => {
    if (!kind.isDeposit) setProductDetailPV();
  }, [kind]);
  // As a boolean it starts the count when a product arrives, but not when one sku replaces another
  // directly. The customer is followed only where the kind has a cart type; otherwise the selected
  // value stays the same and a new customer causes no count.
  const isThere = Boolean(product.detail.skuId);
  // Whoever begins to be served is counted for the kind of sale that was chosen at home.
  const customer = useSelect(({ Common }) => cartType && Common.serving);
  // biome-ignore lint/correctness/useExhaustiveDependencies: counts for each customer
  useEffect(() => {
    // A cart that comes up over the page counts by itself.
    if (isThere && !CartSheet)
      afterDrawing(() => void dispatch({ type: 'ProductCart/getQueryCartNum', params: { cartType } }));
  }, [isThere, CartSheet, cartType, customer]);

  const returning = getProductCarToDeatilByTenantConfig();
  // The order matters. A kind with its own sheet opens it over the page; next, a kind with a
  // `pageFrom` passes it on so the cart knows where it belongs, as for `appleEduProductList`. Only
  // then does the tenant's setting choose between a cart that reloads the product on return and a
  // plain push.
  const toShoppingCart = () => {
    if (CartSheet) setCartOpen(true);
    else if (kind.pageFrom) Actions.push({ routeName: 'ProductCart', props: { pageFrom: kind.pageFrom } });
    else if (returning.enableProductCarToDetail) openAndReturn('ProductCart', product);
    else Actions.push({ routeName: 'ProductCart' });
  };
  // Coming from the cart, the way back into it is offered only if the tenant wants it; from
  // elsewhere it is there regardless. When false, the bar gets no `onCart`.
  const hasCart = pageFrom !== 'ProductCart' || returning.showProductCarEntranceInDetail;

  // The sku id is tested before `failed`, so a failure noted while a product is present does not
  // replace it with the error state. Opened with `internal`, the page loses its action bar but
  // keeps the customer strip.
  return (
    <View style={s.flex1}>
      <PageContainer
        title={t('productDetail')}
        titleView={detail.skuId ? <DetailTitle skuId={detail.skuId} /> : undefined}
        rightCon={detail.skuId && <BarButton icon={Share2} label={t('shareProduct')} onPress={openSharePage} />}
        style={s.page}
      >
        {detail.skuId ? (
          <>
            <View style={s.flex1}>
              <DetailFloors product={product} selling={selling} onOpen={setPanel} />
              {collectSuccessPopup && <CollectNotice onPress={() => openAndReturn('ProductCollection', product)} />}
            </View>
            <CustomerStrip alone={alone} />
            {pageFrom !== 'internal' && (
              <ActionBar
                isCollected={Boolean(detail.collectStatus)}
                isForSale={Boolean(detail.marketable)}
                onCollect={kind.isDeposit ? undefined : updateProductCollect}
                onCart={hasCart ? toShoppingCart : undefined}
                onAddToCart={selling.addToCart}
                onOrder={selling.orderSoon}
              />
            )}
            <View style={[s.bgColorWhite, { height: bottomBarHeight }]} />
          </>
        ) : failed ? (
          <ErrorState onReload={() => void product.retry()} />
        ) : (
          <ProductDetailSkeleton />
        )}
      </PageContainer>
      {detail.skuId && (
        <DetailPanels product={product} selling={selling} panel={panel} onClose={() => setPanel(undefined)} />
      )}
      {CartSheet && <CartSheet visible={isCartOpen} onClose={() => setCartOpen(false)} />}
    </View>
  );
}

export default ofEducation(ProductDetailView);

/**
 * With a product on show, the strip as high as `bottomBarHeight` makes the room at the foot, so
 * the container has no padding there.
 */
const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
