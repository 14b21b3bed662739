import type { Browser } from 'playwright-core';
import { mixedGoods } from '../gateway/product/data/goods.ts';
import { isInStore, placeOf } from '../gateway/product/data/goodsInStore.ts';
import { button, press } from '../tests/signIn.ts';
import { addToTransfer } from '../tests/stockSteps.ts';
import { cpuTime, median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const SHOP = 1001;
const PRODUCTS = 52;
/** Added beforehand: the first ones load the pages and are slow in any case. */
const WARM_UP = 5;
/** Neighbours of a product are measured with it. */
const AROUND = 2;

/** An application to move many products, each of which goes through a form of its own. */
export async function benchTransfer(browser: Browser): Promise<Row[]> {
  const place = placeOf({ shopId: SHOP });
  const codes = mixedGoods()
    .filter((goods) => goods.picture && isInStore(goods, place))
    .map(({ skuId }) => skuId);
  const { url, close } = await servePage('web');
  const { page, session } = await newMeasured(browser);
  await page.goto(`${url}?as=operations`);
  await button(page, '调货').first().click();
  const begin = () => press(page, '新增调货申请');
  await begin();
  for (const code of codes.slice(0, WARM_UP)) await addToTransfer(page, code);
  // Through the form of the last product and the first list.
  for (let step = 0; step < 3; step += 1) {
    await press(page, '返回');
    await page.waitForTimeout(500);
  }
  await begin();
  const costs: number[] = [];
  for (const code of codes.slice(0, PRODUCTS)) {
    const before = await cpuTime(session);
    await addToTransfer(page, code);
    costs.push((await cpuTime(session)) - before);
  }
  await page.getByText(`共 ${PRODUCTS} 种`).last().waitFor();
  await page.context().close();
  await close();
  const around = (product: number) => median(costs.slice(product - 1 - AROUND, product + AROUND));
  const [few, many] = [around(1 + AROUND), around(PRODUCTS - AROUND)];
  const ms = (time: number) => `${time.toFixed(0)} ms`;
  return [
    {
      name: 'transfer: the fiftieth product added (bare: the second)',
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.2,
    },
  ];
}
