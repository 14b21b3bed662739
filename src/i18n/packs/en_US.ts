import address from './en_US/address.json';
import affiliate from './en_US/affiliate.json';
import approvals from './en_US/approvals.json';
import assistant from './en_US/assistant.json';
import capture from './en_US/capture.json';
import cart from './en_US/cart.json';
import cartPage from './en_US/cartPage.json';
import checkIn from './en_US/checkIn.json';
import checkout from './en_US/checkout.json';
import checkoutBenefits from './en_US/checkoutBenefits.json';
import checkoutDelivery from './en_US/checkoutDelivery.json';
import checkoutPage from './en_US/checkoutPage.json';
import checkoutPapers from './en_US/checkoutPapers.json';
import circle from './en_US/circle.json';
import collection from './en_US/collection.json';
import comfort from './en_US/comfort.json';
import common from './en_US/common.json';
import components from './en_US/components.json';
import couponVerification from './en_US/couponVerification.json';
import customer from './en_US/customer.json';
import dashboards from './en_US/dashboards.json';
import deliveryDeposit from './en_US/deliveryDeposit.json';
import deposit from './en_US/deposit.json';
import documents from './en_US/documents.json';
import equityVerification from './en_US/equityVerification.json';
import followUp from './en_US/followUp.json';
import giftVerification from './en_US/giftVerification.json';
import home from './en_US/home.json';
import i18n from './en_US/i18n.json';
import intention from './en_US/intention.json';
import mediaCapture from './en_US/mediaCapture.json';
import menus from './en_US/menus.json';
import messages from './en_US/messages.json';
import miniApp from './en_US/miniApp.json';
import miniAppView from './en_US/miniAppView.json';
import native from './en_US/native.json';
import net from './en_US/net.json';
import order from './en_US/order.json';
import orderCounter from './en_US/orderCounter.json';
import orderDeliveries from './en_US/orderDeliveries.json';
import orderDetail from './en_US/orderDetail.json';
import orderFilter from './en_US/orderFilter.json';
import orderList from './en_US/orderList.json';
import orderPhotos from './en_US/orderPhotos.json';
import orderQuote from './en_US/orderQuote.json';
import parked from './en_US/parked.json';
import partner from './en_US/partner.json';
import pay from './en_US/pay.json';
import payPages from './en_US/payPages.json';
import personalPages from './en_US/personalPages.json';
import pieceSale from './en_US/pieceSale.json';
import points from './en_US/points.json';
import practice from './en_US/practice.json';
import prestore from './en_US/prestore.json';
import product from './en_US/product.json';
import productDetail from './en_US/productDetail.json';
import productList from './en_US/productList.json';
import productPieces from './en_US/productPieces.json';
import push from './en_US/push.json';
import rapidDelivery from './en_US/rapidDelivery.json';
import results from './en_US/results.json';
import salesReceipt from './en_US/salesReceipt.json';
import scan from './en_US/scan.json';
import session from './en_US/session.json';
import settings from './en_US/settings.json';
import share from './en_US/share.json';
import shell from './en_US/shell.json';
import shipment from './en_US/shipment.json';
import skuPanel from './en_US/skuPanel.json';
import stock from './en_US/stock.json';
import storeContent from './en_US/storeContent.json';
import tradeIn from './en_US/tradeIn.json';
import update from './en_US/update.json';
import updateEngine from './en_US/updateEngine.json';
import warranty from './en_US/warranty.json';
import webPages from './en_US/webPages.json';
import workbench from './en_US/workbench.json';

/** The English texts, which the language-pack service offers; no build of the application holds them, one file a feature. */
export const en_US = {
  ...comfort,
  ...update,
  ...updateEngine,
  ...assistant,
  ...practice,
  ...common,
  ...shell,
  ...net,
  ...native,
  ...i18n,
  ...components,
  ...session,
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
