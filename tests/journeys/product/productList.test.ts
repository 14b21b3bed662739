/*
 * Searches the goods, then narrows, sorts and lengthens the list, and opens a row from the loaded
 * part. The rows are read as plain text, and names and prices are taken from that text, so each
 * step is judged by what the guide sees. The filter's brand and lowest price stay in force to the
 * end and are checked again on a later row.
 */
import { expect, it } from 'vitest';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Whether a press would reach a row while its list scrolls. */
const isReachedScrolling = (row: Element) =>
  new Promise<boolean>((resolve) => {
    // Looks 20 pixels inside the row's upper left corner. If something else lies on top there, the
    // element found isn't part of the row and the answer is false.
    const look = () => {
      const { left, top } = row.getBoundingClientRect();
      resolve(row.contains(document.elementFromPoint(left + 20, top + 20)));
    };
    // Scroll events of an element don't bubble, so they are caught on the way down. The look comes
    // in the next frame, while the list still counts as scrolling.
    addEventListener('scroll', () => requestAnimationFrame(look), { capture: true, once: true });
    // Which ancestor scrolls isn't known here, so each is moved up by 20 pixels. If none could
    // move, no event would come and the promise would stay open.
    for (let around = row.parentElement; around; around = around.parentElement) around.scrollTop -= 20;
  });

it('a guide searches, narrows and sorts the goods, loads more, and opens one', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '商品销售');
  await page.getByRole('searchbox').fill('洗衣机');
  await page.keyboard.press('Enter');
  const rows = page.getByRole('listitem');
  const names = async () => (await rows.allInnerTexts()).map((text) => text.replaceAll('\n', ' '));
  await expect.poll(async () => (await names()).length).toBeGreaterThan(3);

  await press(page, '筛选');
  const filter = page.getByRole('dialog');
  await filter.getByRole('button', { name: '品牌' }).click();
  await filter.getByRole('checkbox', { name: '屿白' }).click();
  await filter.getByRole('textbox', { name: '最低价' }).fill('2000');
  await filter.getByRole('button', { name: '确定' }).click();
  await filter.waitFor({ state: 'detached' });
  const isNarrowed = (name: string) => /屿白.+洗衣机/.test(name);
  await expect.poll(async () => (await names()).every(isNarrowed)).toBe(true);

  // A row without a price gives NaN, which fails the comparison below.
  const prices = async () => (await names()).map((name) => Number(/¥(\d+)/.exec(name)?.[1]));
  // The first price is compared with the filter's 2000 and each later one with its neighbour.
  // 2099, 2399, 2399, 2599 passes, since equal prices may follow each other; three rows are too
  // few to count.
  const isRising = (all: number[]) => all.length > 3 && all.every((price, i) => price >= (all[i - 1] ?? 2000));
  // The goods must be unsorted before the press, or the check after it would prove nothing.
  expect(isRising(await prices())).toBe(false);
  await press(page, '价格');
  await expect.poll(async () => isRising(await prices())).toBe(true);

  // Listening begins before the scroll, which may set off the request at once.
  const nextPage = page.waitForResponse((answer) => /searchForPage/.test(answer.url()) && answer.ok());
  await rows.last().scrollIntoViewIfNeeded();
  await nextPage;
  const eleventh = page.getByRole('listitem').and(page.locator('[aria-posinset="11"]'));
  await eleventh.scrollIntoViewIfNeeded();
  expect(isNarrowed((await eleventh.innerText()).replaceAll('\n', ' '))).toBe(true);

  expect(await eleventh.evaluate(isReachedScrolling)).toBe(true);
  const code = /商品编码：(\d+)/.exec(await eleventh.innerText())?.[1] ?? '';
  await eleventh.getByRole('button').first().click();
  await page.getByText(code).last().waitFor();
  // The list's own button must become hidden, which shows that the product lies on top. Visibility
  // is read without waiting, hence the poll.
  await expect.poll(() => button(page, '筛选').isVisible()).toBe(false);
});
