/*
 * Scans the goods of one pickup order out of the store on two pages of the same role. The count of
 * open pieces, taken once at the start, is the measure for both pages: a wrong code or a piece
 * already gone must not lower it a second time.
 */
import { expect, it } from 'vitest';
import { openPickup, scanFirst } from '../../pickupSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('an order leaves the store piece by piece, each piece once', async () => {
  const [page, colleague] = [await openLogin(), await openLogin()];
  for (const one of [page, colleague]) await signIn(one, 'manager');
  const [plain, sample] = await openPickup(page, '100101');
  await openPickup(colleague, '100101');
  const waiting = button(page, '出库核验');
  await waiting.first().waitFor();
  // count() does not wait, so the first button had to be there before the pieces are counted.
  const all = await waiting.count();

  // This code belongs to none of the goods and must be turned down.
  await scanFirst(page, '1');
  await page.getByText('扫描的商品与订单商品不符', { exact: false }).waitFor();
  await press(page, '我知道了');
  await scanFirst(page, plain?.skuId ?? '');
  await expect.poll(() => waiting.count()).toBe(all - 1);

  await scanFirst(colleague, plain?.skuId ?? '');
  await colleague.getByText('该商品已由同事出库').waitFor();
  // The colleague's page catches up with the one piece that is gone: of three, two stay open on
  // both pages.
  await expect.poll(() => button(colleague, '出库核验').count()).toBe(all - 1);

  // The sample is scanned by its skuTempletCode, where the plain piece went by its skuId.
  await scanFirst(page, sample?.skuTempletCode ?? '');
  await expect.poll(() => waiting.count()).toBe(all - 2);
  // One way back, however many pieces.
  await press(page, '返回');
  await press(page, '核验记录');
  await page.getByRole('listitem').first().click();
  await page
    .getByText(sample?.skuName ?? '')
    .last()
    .waitFor();
});
