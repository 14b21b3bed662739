import type { Browser } from 'playwright-core';
import { newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** What every answer of the gateway takes, in ms. */
const ANSWER = 500;
const VISITS = 5;
const SKU = '100200001';

/** In ms: until the product could be sold, and what the gateway took of that. */
interface Visit {
  usable: number;
  answer: number;
}

/**
 * Runs in the page: presses the product's row in the list, and waits until the price and a button to sell with are
 * there. It looks at every frame, as a person would see them.
 */
const pressUntilUsable = (skuId: string) =>
  new Promise<Visit>((done, fail) => {
    performance.clearResourceTimings();
    const shown = (text: string) =>
      [...document.querySelectorAll<HTMLElement>('button, [role=button], [role=heading], [dir=auto]')].some(
        (element) => element.textContent === text && element.offsetParent,
      );
    const row = [...document.querySelectorAll('li')].find(
      (element) => element.offsetParent && element.textContent.includes(skuId),
    );
    const start = performance.now();
    row?.querySelector<HTMLElement>('button, [role=button]')?.click();
    const look = () => {
      const passed = performance.now() - start;
      const [call] = performance.getEntriesByType('resource').filter(({ name }) => name.includes('queryBySkuId'));
      if (call && shown(`商品编码：${skuId}`) && shown('立即开单') && shown('¥2399.00'))
        done({ usable: passed, answer: call.duration });
      else if (passed > 30_000) fail(new Error(`No product, but: ${document.body.textContent}`));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

/** From the tap on a product to a page with which it can be sold, for the first and for a further one. */
export async function benchProductDetail(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const first: Visit[] = [];
  const again: Visit[] = [];
  for (let i = 0; i < VISITS; i += 1) {
    const { page } = await newMeasured(browser);
    await page.goto(`${own.url}?slow=${ANSWER}&as=guide`);
    await page.getByRole('button', { name: '商品销售' }).first().click();
    await page.getByRole('searchbox').fill(SKU);
    await page.keyboard.press('Enter');
    await page.getByRole('listitem').first().waitFor();
    // Whatever the list still asks for is answered by then.
    await page.waitForTimeout(4 * ANSWER);
    first.push(await page.evaluate(pressUntilUsable, SKU));
    await page.waitForTimeout(4 * ANSWER);
    await page.getByRole('button', { name: '返回' }).last().click();
    await page.waitForTimeout(ANSWER);
    again.push(await page.evaluate(pressUntilUsable, SKU));
    await page.context().close();
  }
  await own.close();
  const row = (name: string, visits: Visit[]): Row => {
    // Other work on the machine slows visits down, and never makes one faster.
    const [{ usable, answer } = { usable: 0, answer: 0 }] = visits.toSorted((a, b) => a.usable - b.usable);
    return {
      name,
      selvo: `${Math.round(usable)} ms`,
      bare: `${Math.round(answer)} ms`,
      measured: usable / answer,
      aim: 1.3,
    };
  };
  return [
    row('product: from the tap until it can be sold, beside the one answer it takes', first),
    row('product: the same for a further one', again),
  ];
}
