import type { Browser } from 'playwright-core';
import { allScriptsAreThere } from '../tests/allScriptsAreThere.ts';
import { inMegabytes, newMeasured, usedMemory } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** From one state query to the next, in ms. */
const PERIOD = 2000;
const STATE = 'app.order.state';

/** A customer who takes their time: what the page that waits for the payment gathers meanwhile. */
export async function benchPayment(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const measured = await newMeasured(browser);
  const { page } = measured;
  await page.goto(`${own.url}?as=guide`);
  await allScriptsAreThere(page);
  // Five minutes pass as quickly as the queries are answered.
  await page.clock.install();
  const press = async (name: string) => {
    await page.getByRole('button', { name, exact: true }).first().click();
    // Presses count a moment later.
    await page.clock.runFor(200);
  };
  await press('订单管理');
  await page.getByRole('tab', { name: '销售单' }).click();
  await press('我知道了');
  await press('去支付');
  await press('银联支付');
  await press('给相机看');
  await press('顾客的付款码');
  await page.getByText('等待顾客支付…').waitFor();

  let queries = 0;
  page.on('request', (request) => {
    if (request.url().includes(STATE)) queries += 1;
  });
  const ask = async (times: number) => {
    for (let i = 0; i < times; i += 1) {
      const answer = page.waitForResponse((response) => response.url().includes(STATE));
      await page.clock.runFor(PERIOD);
      await (await answer).finished();
    }
    return usedMemory(measured);
  };
  const few = await ask(5);
  await ask(140);
  await page.clock.runFor(5 * PERIOD);
  await press('继续等待');
  const many = await ask(10);
  await page.context().close();
  await own.close();
  return [
    {
      name: `payment: memory after ${queries} state queries, beside five`,
      selvo: inMegabytes(many),
      bare: inMegabytes(few),
      measured: many / few,
      aim: 1.05,
    },
  ];
}
