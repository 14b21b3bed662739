import { launchBrowser } from '../tests/browser.ts';
import { benchCart } from './cart.ts';
import { benchCheckout } from './checkout.ts';
import { benchFavourites } from './favourites.ts';
import { benchGateway } from './gateway.ts';
import { benchGiftReceipt } from './giftReceipt.ts';
import { benchHome } from './home.ts';
import { benchList } from './list.ts';
import { benchMessages } from './messages.ts';
import { benchMiniApps } from './miniApps.ts';
import { benchOrders } from './orders.ts';
import { benchPayment } from './payment.ts';
import { benchPdf } from './pdf.ts';
import { benchPhotos } from './photos.ts';
import { benchPickup } from './pickup.ts';
import { benchProductDetail } from './productDetail.ts';
import { benchProducts } from './products.ts';
import { benchStart } from './start.ts';

/** One measured thing: what it costs here and in its plain counterpart, and what must not pass its aim. */
export interface Row {
  name: string;
  selvo: string;
  bare: string;
  /** Mostly how many times the plain counterpart. */
  measured: number;
  aim: number;
}

const benches = {
  start: benchStart,
  home: benchHome,
  list: benchList,
  products: benchProducts,
  favourites: benchFavourites,
  orders: benchOrders,
  messages: benchMessages,
  miniApps: benchMiniApps,
  payment: benchPayment,
  pickup: benchPickup,
  photos: benchPhotos,
  pdf: benchPdf,
  gifts: benchGiftReceipt,
  detail: benchProductDetail,
  cart: benchCart,
  checkout: benchCheckout,
  gateway: benchGateway,
};
type Name = keyof typeof benches;

const chosen = process.argv.slice(2);
const unknown = chosen.filter((name) => !(name in benches));
if (unknown.length) throw new Error(`No bench is named ${unknown}. There are ${Object.keys(benches).join(', ')}.`);
const names = (chosen.length ? chosen : Object.keys(benches)) as Name[];

const browser = await launchBrowser();
try {
  const rows: Row[] = [];
  for (const name of names) rows.push(...(await benches[name](browser)));
  const shown = rows.map(({ name, selvo, bare, measured, aim }) => [
    name,
    { selvo, bare, measured: Number(measured.toFixed(2)), aim: `≤ ${aim}` },
  ]);
  console.table(Object.fromEntries(shown));
  for (const { name, measured, aim } of rows) {
    if (measured <= aim) continue;
    console.error(`Past its aim: ${name}`);
    process.exitCode = 1;
  }
} finally {
  await browser.close();
}
