import approvals from './en_US/approvals.json';
import assistant from './en_US/assistant.json';
import cart from './en_US/cart.json';
import cashier from './en_US/cashier.json';
import checkout from './en_US/checkout.json';
import circleFriends from './en_US/circleFriends.json';
import comfort from './en_US/comfort.json';
import common from './en_US/common.json';
import customer from './en_US/customer.json';
import deposit from './en_US/deposit.json';
import documents from './en_US/documents.json';
import early from './en_US/early.json';
import followUp from './en_US/followUp.json';
import home from './en_US/home.json';
import languages from './en_US/languages.json';
import message from './en_US/message.json';
import miniapp from './en_US/miniapp.json';
import order from './en_US/order.json';
import pay from './en_US/pay.json';
import permissions from './en_US/permissions.json';
import points from './en_US/points.json';
import practice from './en_US/practice.json';
import product from './en_US/product.json';
import results from './en_US/results.json';
import scan from './en_US/scan.json';
import session from './en_US/session.json';
import settings from './en_US/settings.json';
import tradeIn from './en_US/tradeIn.json';
import update from './en_US/update.json';
import updateEngine from './en_US/updateEngine.json';
import verification from './en_US/verification.json';

/** The English texts, which the language-pack service offers; no build of the application holds them, one file a feature. */
export const en_US = {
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
  ...early,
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
  ...session,
  ...settings,
  ...tradeIn,
  ...update,
  ...updateEngine,
  ...verification,
};
