import early from './early/zh_HK';
import address from './zh_HK/address.json';
import affiliate from './zh_HK/affiliate.json';
import approvals from './zh_HK/approvals.json';
import assistant from './zh_HK/assistant.json';
import capture from './zh_HK/capture.json';
import cart from './zh_HK/cart.json';
import cartPage from './zh_HK/cartPage.json';
import checkIn from './zh_HK/checkIn.json';
import checkout from './zh_HK/checkout.json';
import checkoutBenefits from './zh_HK/checkoutBenefits.json';
import checkoutDelivery from './zh_HK/checkoutDelivery.json';
import checkoutPage from './zh_HK/checkoutPage.json';
import checkoutPapers from './zh_HK/checkoutPapers.json';
import circle from './zh_HK/circle.json';
import collection from './zh_HK/collection.json';
import comfort from './zh_HK/comfort.json';
import couponVerification from './zh_HK/couponVerification.json';
import customer from './zh_HK/customer.json';
import dashboards from './zh_HK/dashboards.json';
import deliveryDeposit from './zh_HK/deliveryDeposit.json';
import deposit from './zh_HK/deposit.json';
import documents from './zh_HK/documents.json';
import equityVerification from './zh_HK/equityVerification.json';
import followUp from './zh_HK/followUp.json';
import giftVerification from './zh_HK/giftVerification.json';
import home from './zh_HK/home.json';
import intention from './zh_HK/intention.json';
import mediaCapture from './zh_HK/mediaCapture.json';
import menus from './zh_HK/menus.json';
import messages from './zh_HK/messages.json';
import miniApp from './zh_HK/miniApp.json';
import miniAppView from './zh_HK/miniAppView.json';
import order from './zh_HK/order.json';
import orderCounter from './zh_HK/orderCounter.json';
import orderDeliveries from './zh_HK/orderDeliveries.json';
import orderDetail from './zh_HK/orderDetail.json';
import orderFilter from './zh_HK/orderFilter.json';
import orderList from './zh_HK/orderList.json';
import orderPhotos from './zh_HK/orderPhotos.json';
import orderQuote from './zh_HK/orderQuote.json';
import parked from './zh_HK/parked.json';
import partner from './zh_HK/partner.json';
import pay from './zh_HK/pay.json';
import payPages from './zh_HK/payPages.json';
import personalPages from './zh_HK/personalPages.json';
import pieceSale from './zh_HK/pieceSale.json';
import points from './zh_HK/points.json';
import practice from './zh_HK/practice.json';
import prestore from './zh_HK/prestore.json';
import product from './zh_HK/product.json';
import productDetail from './zh_HK/productDetail.json';
import productList from './zh_HK/productList.json';
import productPieces from './zh_HK/productPieces.json';
import push from './zh_HK/push.json';
import rapidDelivery from './zh_HK/rapidDelivery.json';
import results from './zh_HK/results.json';
import salesReceipt from './zh_HK/salesReceipt.json';
import scan from './zh_HK/scan.json';
import settings from './zh_HK/settings.json';
import share from './zh_HK/share.json';
import shipment from './zh_HK/shipment.json';
import skuPanel from './zh_HK/skuPanel.json';
import stock from './zh_HK/stock.json';
import storeContent from './zh_HK/storeContent.json';
import tradeIn from './zh_HK/tradeIn.json';
import update from './zh_HK/update.json';
import updateEngine from './zh_HK/updateEngine.json';
import warranty from './zh_HK/warranty.json';
import webPages from './zh_HK/webPages.json';
import workbench from './zh_HK/workbench.json';

/** The built-in Hong Kong texts, one file a feature. */
export const zh_HK = {
  ...early,
  ...home,
  ...menus,
  ...messages,
  ...settings,
  ...product,
  ...collection,
  ...intention,
  ...productList,
  ...productDetail,
  ...productPieces,
  ...skuPanel,
  ...miniApp,
  ...miniAppView,
  ...dashboards,
  ...deliveryDeposit,
  ...deposit,
  ...documents,
  ...webPages,
  ...results,
  ...workbench,
  ...scan,
  ...address,
  ...affiliate,
  ...cart,
  ...cartPage,
  ...checkout,
  ...customer,
  ...circle,
  ...comfort,
  ...update,
  ...updateEngine,
  ...assistant,
  ...practice,
  ...parked,
  ...order,
  ...orderCounter,
  ...orderDeliveries,
  ...orderDetail,
  ...capture,
  ...mediaCapture,
  ...orderPhotos,
  ...orderFilter,
  ...orderList,
  ...orderQuote,
  ...partner,
  ...pay,
  ...payPages,
  ...checkoutBenefits,
  ...checkoutDelivery,
  ...checkoutPage,
  ...checkoutPapers,
  ...checkIn,
  ...couponVerification,
  ...equityVerification,
  ...followUp,
  ...giftVerification,
  ...personalPages,
  ...pieceSale,
  ...points,
  ...prestore,
  ...approvals,
  ...rapidDelivery,
  ...salesReceipt,
  ...push,
  ...share,
  ...shipment,
  ...stock,
  ...storeContent,
  ...tradeIn,
  ...warranty,
};
