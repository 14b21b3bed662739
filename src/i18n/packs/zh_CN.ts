import early from './early/zh_CN';
import address from './zh_CN/address.json';
import affiliate from './zh_CN/affiliate.json';
import approvals from './zh_CN/approvals.json';
import assistant from './zh_CN/assistant.json';
import capture from './zh_CN/capture.json';
import cart from './zh_CN/cart.json';
import cartPage from './zh_CN/cartPage.json';
import checkIn from './zh_CN/checkIn.json';
import checkout from './zh_CN/checkout.json';
import checkoutBenefits from './zh_CN/checkoutBenefits.json';
import checkoutDelivery from './zh_CN/checkoutDelivery.json';
import checkoutPage from './zh_CN/checkoutPage.json';
import checkoutPapers from './zh_CN/checkoutPapers.json';
import circle from './zh_CN/circle.json';
import collection from './zh_CN/collection.json';
import comfort from './zh_CN/comfort.json';
import couponVerification from './zh_CN/couponVerification.json';
import customer from './zh_CN/customer.json';
import dashboards from './zh_CN/dashboards.json';
import deliveryDeposit from './zh_CN/deliveryDeposit.json';
import deposit from './zh_CN/deposit.json';
import documents from './zh_CN/documents.json';
import equityVerification from './zh_CN/equityVerification.json';
import followUp from './zh_CN/followUp.json';
import giftVerification from './zh_CN/giftVerification.json';
import home from './zh_CN/home.json';
import intention from './zh_CN/intention.json';
import mediaCapture from './zh_CN/mediaCapture.json';
import menus from './zh_CN/menus.json';
import messages from './zh_CN/messages.json';
import miniApp from './zh_CN/miniApp.json';
import miniAppView from './zh_CN/miniAppView.json';
import order from './zh_CN/order.json';
import orderCounter from './zh_CN/orderCounter.json';
import orderDeliveries from './zh_CN/orderDeliveries.json';
import orderDetail from './zh_CN/orderDetail.json';
import orderFilter from './zh_CN/orderFilter.json';
import orderList from './zh_CN/orderList.json';
import orderPhotos from './zh_CN/orderPhotos.json';
import orderQuote from './zh_CN/orderQuote.json';
import parked from './zh_CN/parked.json';
import partner from './zh_CN/partner.json';
import pay from './zh_CN/pay.json';
import payPages from './zh_CN/payPages.json';
import personalPages from './zh_CN/personalPages.json';
import pieceSale from './zh_CN/pieceSale.json';
import points from './zh_CN/points.json';
import practice from './zh_CN/practice.json';
import prestore from './zh_CN/prestore.json';
import product from './zh_CN/product.json';
import productDetail from './zh_CN/productDetail.json';
import productList from './zh_CN/productList.json';
import productPieces from './zh_CN/productPieces.json';
import push from './zh_CN/push.json';
import rapidDelivery from './zh_CN/rapidDelivery.json';
import results from './zh_CN/results.json';
import salesReceipt from './zh_CN/salesReceipt.json';
import scan from './zh_CN/scan.json';
import settings from './zh_CN/settings.json';
import share from './zh_CN/share.json';
import shipment from './zh_CN/shipment.json';
import skuPanel from './zh_CN/skuPanel.json';
import stock from './zh_CN/stock.json';
import storeContent from './zh_CN/storeContent.json';
import tradeIn from './zh_CN/tradeIn.json';
import update from './zh_CN/update.json';
import updateEngine from './zh_CN/updateEngine.json';
import warranty from './zh_CN/warranty.json';
import webPages from './zh_CN/webPages.json';
import workbench from './zh_CN/workbench.json';

/** The built-in Simplified Chinese texts, one file a feature. Their keys are the keys that `t` knows. */
export const zh_CN = {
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
