/*
 * Fills a throwaway data folder with carts of given sizes and runs a callback while the
 * environment variable SELVO_DATA points at that folder. The store is saved before the callback
 * starts, so a gateway begun inside it can find the carts there. The variable belongs to the whole
 * process, so two such runs must not overlap.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { changeCart } from '../gateway/cart/data/carts.ts';
import { hindranceOf } from '../gateway/cart/data/cartsGoods.ts';
import { openStore, saveStore } from '../gateway/core/store.ts';
import { mixedGoods } from '../gateway/product/data/goods.ts';
import { placeOf } from '../gateway/product/data/goodsInStore.ts';

const SHOP = 1001;

/** A customer, and how many lines their cart has. */
export interface Filled {
  pin: string;
  name: string;
  lines: number;
}

/** Puts the carts into a folder, from which the gateway begins. */
function fillCarts(folder: string, cartType: number, carts: readonly Filled[]): void {
  openStore(folder, true);
  const place = placeOf({ shopId: SHOP });
  const goods = mixedGoods().filter((one) => one.picture && !hindranceOf(one, place));
  for (const { pin, lines } of carts)
    changeCart({ userPin: pin, cartType }, SHOP, (cart) => {
      // The lines are the first goods in order, so there are fewer than asked for when the goods
      // run out. Ids count up from 1000: the third line's id ends in 1002.
      cart.lines = goods.slice(0, lines).map(({ skuId }, at) => ({
        id: `${cart.id}${1000 + at}`,
        itemType: 1,
        skuId,
        num: 1,
        isTicked: true,
        services: [],
      }));
    });
  saveStore();
}

/** Runs what serves pages, while customers have carts of this kind. */
export async function withCarts<T>(cartType: number, carts: readonly Filled[], run: () => Promise<T>): Promise<T> {
  const folder = mkdtempSync(join(tmpdir(), 'selvo-bench-'));
  fillCarts(folder, cartType, carts);
  const ownFolder = process.env.SELVO_DATA;
  process.env.SELVO_DATA = folder;
  try {
    return await run();
  } finally {
    // Assigning undefined would store the text 'undefined', hence the delete.
    if (ownFolder === undefined) delete process.env.SELVO_DATA;
    else process.env.SELVO_DATA = ownFolder;
    rmSync(folder, { recursive: true, force: true });
  }
}
