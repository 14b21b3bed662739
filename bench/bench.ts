/*
 * Runs the benches named on the command line, or the whole table if none is named, one after
 * another in a single browser. Each bench returns rows, which are printed at once and held against
 * their aims. Rows past their aim and benches that threw are gathered as faults, repeated at the
 * end and turned into the exit code. One failed bench therefore doesn't stop those after it.
 */
import { launchBrowser } from '../tests/browser.ts';
import { benchAssistant } from './assistant.ts';
import { benchCart } from './cart.ts';
import { benchCheckout } from './checkout.ts';
import { benchCircleFriends } from './circleFriends.ts';
import { benchDepositPrice } from './depositPrice.ts';
import { benchDeposits } from './deposits.ts';
import { benchFavourites } from './favourites.ts';
import { benchGateway } from './gateway.ts';
import { benchGiftReceipt } from './giftReceipt.ts';
import { benchHome, benchIdleHome } from './home.ts';
import { benchList } from './list.ts';
import { benchMessages } from './messages.ts';
import { benchMiniApps } from './miniApps.ts';
import { benchOrders } from './orders.ts';
import { benchPayment } from './payment.ts';
import { benchPdf } from './pdf.ts';
import { benchPerformance } from './performance.ts';
import { benchPhotos } from './photos.ts';
import { benchPickup } from './pickup.ts';
import { benchProductDetail } from './productDetail.ts';
import { benchProducts } from './products.ts';
import { benchQuickCart } from './quickCart.ts';
import type { Row } from './row.ts';
import { benchStart } from './start.ts';
import { benchTransfer } from './transfer.ts';
import { benchUpdateLook } from './updateLook.ts';

/**
 * The keys are the names accepted on the command line, and their order here is the order of a full
 * run.
 */
const benches = {
  start: benchStart,
  home: benchHome,
  idle: benchIdleHome,
  updates: benchUpdateLook,
  list: benchList,
  products: benchProducts,
  favourites: benchFavourites,
  deposits: benchDeposits,
  depositPrice: benchDepositPrice,
  circleFriends: benchCircleFriends,
  orders: benchOrders,
  messages: benchMessages,
  miniApps: benchMiniApps,
  payment: benchPayment,
  pickup: benchPickup,
  transfer: benchTransfer,
  photos: benchPhotos,
  performance: benchPerformance,
  pdf: benchPdf,
  gifts: benchGiftReceipt,
  detail: benchProductDetail,
  cart: benchCart,
  quickCart: benchQuickCart,
  checkout: benchCheckout,
  assistant: benchAssistant,
  gateway: benchGateway,
};
/**
 * Derived from the table, so a new entry there is enough.
 */
type Name = keyof typeof benches;

/**
 * The first two entries of argv are the Node program and this script.
 */
const chosen = process.argv.slice(2);
/**
 * Checked before the browser starts, so a misspelt name costs no measuring time.
 */
const unknown = chosen.filter((name) => !(name in benches));
if (unknown.length) {
  console.error(`No bench is named ${unknown.join(', ')}. There are ${Object.keys(benches).join(', ')}.`);
  process.exit(1);
}
/**
 * Named benches run in the order given, and one named twice runs twice. The cast holds because
 * unknown names have ended the process by now.
 */
const names = (chosen.length ? chosen : Object.keys(benches)) as Name[];

/** Each row stands there as soon as it is measured: whoever interrupts the rest keeps it. */
function show({ name, selvo, bare, measured, aim }: Row): void {
  // A measurement equal to its aim still passes: 1.5 against 1.5 is "ok".
  const verdict = measured <= aim ? 'ok  ' : 'PAST';
  console.log(`  ${verdict}  ${measured.toFixed(2)} (aim ${aim})  ${name}: ${selvo}, bare ${bare}`);
}

const browser = await launchBrowser();
const faults: string[] = [];
// Awaited in turn, since benches running side by side would add to each other's times.
for (const [at, name] of names.entries()) {
  console.log(`${at + 1} of ${names.length}: ${name}`);
  try {
    for (const row of await benches[name](browser)) {
      show(row);
      // Written as a negation so that NaN counts as a fault too. Every comparison with NaN is
      // false, so "measured > aim" would let it through.
      if (!(row.measured <= row.aim)) faults.push(`Past its aim: ${row.name}`);
    }
  } catch (error) {
    // Rows that came back before the failure belong to earlier benches: this one returns its rows
    // together, so a throw loses its own.
    faults.push(`The bench "${name}" failed: ${(error as Error).stack}`);
    // What it has left open would count with the next one.
    for (const context of browser.contexts()) await context.close();
  }
}
console.log(faults.length ? '' : 'Nothing is past its aim.');
for (const fault of faults) console.error(fault);
await browser.close();
// A bench that failed has left its server running.
process.exit(faults.length ? 1 : 0);
