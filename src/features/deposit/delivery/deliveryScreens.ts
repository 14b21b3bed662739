/*
 * Gathers the routes and state models of delivery deposits, and loads each screen only through its
 * own import. Screens that serve several kinds of sale pass through `inDeliverySale`, which tells
 * them the kind. The conversion checkout does not, as it brings its own provider with another
 * `checkout` route. Route names are also written as plain strings in `deliveryGoods` and where
 * pages are pushed or closed, so a renamed one has to change there too. The result page turns off
 * the slide back, in line with its own handling of the back key.
 */
import { screen } from '#/shell/feature';
import { deliveryProductCart } from './cart/deliveryCartModel';
import { deliveryHandingOrder } from './cart/deliveryHandingOrderModel';
import { deliveryOrderCheck } from './checkout/deliveryOrderCheckModel';
import { inDeliverySale } from './inDeliverySale';
import { deliveryDedOrderManage } from './orders/depositOrdersModel';
import { deliveryProductDetail } from './products/detail/detailModel';
import { deliveryProductList, deliveryScanProductList } from './products/listModels';

/** The screens of deposits for goods that are delivered later. */
export const deliveryRoutes = {
  DeliveryDedOrderListView: screen(() => import('./orders/DedOrderListView')),
  DeliveryDedMasterOrderDetailView: screen(() => import('./orders/DedMasterOrderDetailView')),
  DeliveryDedProvisionalOrderDetailView: screen(() => import('./orders/DedProvisionalOrderDetailView')),
  DeliveryProductListSearch: screen(() => import('./products/ProductListSearchView')),
  DeliveryProductList: screen(inDeliverySale(() => import('./products/ProductListView'))),
  DeliveryProductDetail: screen(inDeliverySale(() => import('#/features/product/detail/ProductDetailView'))),
  DeliveryProductDetailInfo: screen(inDeliverySale(() => import('#/features/product/ProductDetailInfoView'))),
  DeliveryProductsDiscount: screen(inDeliverySale(() => import('#/features/product/ProductsDiscountView'))),
  DeliveryProductCart: screen(inDeliverySale(() => import('./cart/DeliveryProductCartView'))),
  DeliveryCartAddGift: screen(inDeliverySale(() => import('#/features/cart/page/CartAddGiftView'))),
  DeliveryDedOrderCheckout: screen(inDeliverySale(() => import('./checkout/DedOrderCheckoutView'))),
  DeliveryDedToSalesOrderCheckout: screen(() => import('./conversion/DedToSalesOrderCheckoutView')),
  DeliveryDistribution: screen(inDeliverySale(() => import('#/features/checkout/delivery/DeliveryMethodView'))),
  DeliveryApprovalDelivery: screen(() => import('./approval/ApprovalDelivery')),
  DeliveryOrderResult: screen(() => import('./checkout/OrderResultView'), { slidePopEnabled: false }),
};

/**
 * `deliveryOrderCheck` holds the settlement of the deposit checkout and of the conversion alike,
 * so each has to clear it for the next.
 */
export const deliveryModels = [
  deliveryProductDetail,
  deliveryProductList,
  deliveryScanProductList,
  deliveryProductCart,
  deliveryHandingOrder,
  deliveryOrderCheck,
  deliveryDedOrderManage,
] as const;
