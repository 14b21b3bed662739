import early from './early/zh_HK';
import approvals from './zh_HK/approvals.json';
import assistant from './zh_HK/assistant.json';
import cart from './zh_HK/cart.json';
import cashier from './zh_HK/cashier.json';
import checkout from './zh_HK/checkout.json';
import circleFriends from './zh_HK/circleFriends.json';
import comfort from './zh_HK/comfort.json';
import common from './zh_HK/common.json';
import customer from './zh_HK/customer.json';
import deposit from './zh_HK/deposit.json';
import documents from './zh_HK/documents.json';
import followUp from './zh_HK/followUp.json';
import home from './zh_HK/home.json';
import languages from './zh_HK/languages.json';
import message from './zh_HK/message.json';
import miniapp from './zh_HK/miniapp.json';
import order from './zh_HK/order.json';
import pay from './zh_HK/pay.json';
import permissions from './zh_HK/permissions.json';
import points from './zh_HK/points.json';
import practice from './zh_HK/practice.json';
import product from './zh_HK/product.json';
import results from './zh_HK/results.json';
import scan from './zh_HK/scan.json';
import settings from './zh_HK/settings.json';
import tradeIn from './zh_HK/tradeIn.json';
import update from './zh_HK/update.json';
import updateEngine from './zh_HK/updateEngine.json';
import verification from './zh_HK/verification.json';

/** The built-in Hong Kong texts, one file a feature. */
export const zh_HK = {
  ...early,
  ...approvals,
  ...assistant,
  ...cart,
  ...cashier,
  ...checkout,
  ...circleFriends,
  ...comfort,
  ...common,
  ...customer,
  ...deposit,
  ...documents,
  ...followUp,
  ...home,
  ...languages,
  ...message,
  ...miniapp,
  ...order,
  ...pay,
  ...permissions,
  ...points,
  ...practice,
  ...product,
  ...results,
  ...scan,
  ...settings,
  ...tradeIn,
  ...update,
  ...updateEngine,
  ...verification,
};
