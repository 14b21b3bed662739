import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { agree, checkOut } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();
const SKU = '100200029';

/** Links on which the affiliate tracker has registered a click. */
const clicks = (page: Page): Promise<string[]> =>
  page.evaluate(() =>
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of what the host was told
    (globalThis as any).selvoJournal.flatMap(({ affiliateClick }: any) => affiliateClick ?? []),
  );

it('an affiliate account is bound on the way to a sale, which is credited to it', async () => {
  const page = await openLogin();
  await signIn(page, 'cobuild');
  const shown = inPage(page);
  const search = page.getByRole('searchbox');

  // Left without an answer, the page doesn't keep anyone from selling.
  await press(page, '商品销售');
  await press(page, '去绑定');
  await shown.getByText('同意并绑定').waitFor();
  await press(page, '返回');
  await search.waitFor();
  await press(page, '返回');

  await press(page, '商品销售');
  await press(page, '去绑定');
  await shown.getByText('同意并绑定').click();
  await page.getByText('授权成功').waitFor();
  await search.fill(SKU);
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await press(page, '加入购物车');
  await press(page, '我知道了');
  await agree(page, '苏晚');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await checkOut(page);
  // Credited before it went into the cart, and once more at the checkout with all that lay there before.
  expect((await clicks(page))[0]).toContain(SKU);
  await expect.poll(async () => new Set(await clicks(page)).size).toBeGreaterThan(1);
  await expect.poll(async () => (await clicks(page)).filter((link) => link.includes(SKU)).length).toBe(2);

  await press(page, '返回');
  await button(page, /^去结算/).waitFor();
});
