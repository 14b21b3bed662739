/*
 * Measures what one digit typed into a price costs when the cart and the goods list behind the
 * dialog are long, against when both are short. withCarts wraps the run with the two customers'
 * carts, and benchPages passes in the address of a served page. For each side typePrice walks to
 * the dialog, types the same price several times and returns the median cost of a digit.
 */
import type { Browser } from 'playwright-core';
import { agree } from '../tests/saleSteps.ts';
import { button, press } from '../tests/signIn.ts';
import { withCarts } from './filledCarts.ts';
import { benchPages, PER_PAGE, scrollList } from './longList.ts';
import { median, newMeasured, typeLetter } from './measure.ts';
import type { Row } from './row.ts';

const DEPOSIT_CART = 1;
const FEW = { pin: 'lu_chen', name: '陆沉', lines: 1 };
const MANY = { pin: 'su_wan', name: '苏晚', lines: 50 };
/**
 * The short side takes the first number and the long side the second, so their order matters.
 */
const pages = [1, 100] as const;
const PRICE = '1234567890';
const ROUNDS = 5;

/** Processor time of a digit typed into the price of a cart's first line, above so many pages of goods. */
async function typePrice(browser: Browser, url: string, { name, lines }: typeof FEW, count: number): Promise<number> {
  const measured = await newMeasured(browser);
  const { page } = measured;
  await page.goto(`${url}?as=guide`);
  await button(page, '更多').first().click();
  await press(page, '发货定金');
  await press(page, '新建发货定金');
  await agree(page, name);
  await page.getByRole('searchbox').fill('白');
  await page.keyboard.press('Enter');
  // The list needs rows before it can be scrolled.
  await page.locator('li[aria-posinset]').last().waitFor();
  // Scrolling through count × PER_PAGE rows is what brings the wanted pages in below the dialog.
  await page.evaluate(scrollList, { rows: count * PER_PAGE });
  await press(page, '下一步');
  // The label carries the number of lines, so this waits for the filled cart.
  await button(page, `去结算 ${lines}`).waitFor();
  await button(page, '议价').first().click();
  const field = page.getByRole('dialog').getByRole('textbox');
  const costs: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    // Empties the field outside the measured calls, so each round starts from the same text.
    await field.fill('');
    // Five rounds of ten digits give 50 costs, and the median over them mutes the slower first
    // ones.
    for (const digit of PRICE) costs.push(await typeLetter(measured, digit));
    // A digit that was dropped or reformatted would make its cost meaningless, so the run stops
    // instead.
    if ((await field.inputValue()) !== PRICE) throw new Error(`The price is "${await field.inputValue()}".`);
  }
  await page.context().close();
  return median(costs);
}

/** A price between the store's bounds, while all that lies below the dialog stays as it is. */
export const benchDepositPrice = (browser: Browser): Promise<Row[]> =>
  withCarts(DEPOSIT_CART, [FEW, MANY], () =>
    benchPages({ name: `deposit price: a digit with ${MANY.lines} lines, not one,`, pages }, async (url) => ({
      few: await typePrice(browser, url, FEW, pages[0]),
      many: await typePrice(browser, url, MANY, pages[1]),
    })),
  );
