/*
 * Measures how much dearer typing becomes when a gift receipt has many cards. Each visit opens a
 * new page, enters the receipt, focuses the field of its last card and takes the median cost of
 * forty letters. The smallest median of three visits then stands for each size, and the result is
 * the ratio of the two.
 */
import type { Browser } from 'playwright-core';
import { openGiftScanner, typeReceipt } from '../tests/giftSteps.ts';
import { median, newMeasured, typeLetter } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const VISITS = 3;
const LETTERS = 40;
const FEW = '2026120000000105';
const MANY = '2026120000000106';

/** Processor time of a letter typed into the last card of a receipt. */
async function type(browser: Browser, url: string, receipt: string, cards: number): Promise<number> {
  const measured = await newMeasured(browser);
  const { page } = measured;
  await page.goto(`${url}?as=guide&language=zh_CN`);
  await openGiftScanner(page);
  await typeReceipt(page, receipt);
  const fields = page.getByRole('textbox', { name: /^请输入电子卡号/ });
  // A receipt of another size would make the row's name and its ratio wrong, so the visit stops
  // here.
  if ((await fields.count()) !== cards) throw new Error(`The receipt has ${await fields.count()} cards.`);
  await fields.last().click();
  const costs: number[] = [];
  for (let letter = 0; letter < LETTERS; letter += 1) costs.push(await typeLetter(measured, '8'));
  await page.context().close();
  return median(costs);
}

/** A receipt of many cards, beside one of a few. */
export async function benchGiftReceipt(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const few: number[] = [];
  const many: number[] = [];
  for (let visit = 0; visit < VISITS; visit += 1) {
    // Few and many alternate, so a slow spell of the machine does not fall on one size alone.
    few.push(await type(browser, url, FEW, 5));
    many.push(await type(browser, url, MANY, 100));
  }
  await close();
  // Other work on the machine only ever adds.
  const [least, most] = [Math.min(...few), Math.min(...many)];
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  return [
    {
      name: 'gift receipt: a letter typed with 100 cards (bare: with 5)',
      selvo: ms(most),
      bare: ms(least),
      measured: most / least,
      aim: 2,
    },
  ];
}
