import early from './early/zh_CN';
import approvals from './zh_CN/approvals.json';
import assistant from './zh_CN/assistant.json';
import cart from './zh_CN/cart.json';
import cashier from './zh_CN/cashier.json';
import checkout from './zh_CN/checkout.json';
import circleFriends from './zh_CN/circleFriends.json';
import comfort from './zh_CN/comfort.json';
import common from './zh_CN/common.json';
import customer from './zh_CN/customer.json';
import deposit from './zh_CN/deposit.json';
import documents from './zh_CN/documents.json';
import followUp from './zh_CN/followUp.json';
import home from './zh_CN/home.json';
import languages from './zh_CN/languages.json';
import message from './zh_CN/message.json';
import miniapp from './zh_CN/miniapp.json';
import order from './zh_CN/order.json';
import pay from './zh_CN/pay.json';
import permissions from './zh_CN/permissions.json';
import points from './zh_CN/points.json';
import practice from './zh_CN/practice.json';
import product from './zh_CN/product.json';
import results from './zh_CN/results.json';
import scan from './zh_CN/scan.json';
import settings from './zh_CN/settings.json';
import tradeIn from './zh_CN/tradeIn.json';
import update from './zh_CN/update.json';
import updateEngine from './zh_CN/updateEngine.json';
import verification from './zh_CN/verification.json';

/** The built-in Simplified Chinese texts, one file a feature. Their keys are the keys that `t` knows. */
export const zh_CN = {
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
