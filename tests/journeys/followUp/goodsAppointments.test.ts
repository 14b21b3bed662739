/*
 * Follows one appointment from the call over the remark to the mark that the customer was called,
 * then leaves the page and returns to see that both were kept.
 */
import { expect, it } from 'vitest';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a customer who wants to see a product is called, marked and remarked', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, '预约回访');
  await press(page, '待回访');
  // Waits for the filter to be on, so that the first button below belongs to a customer still to
  // be called.
  await page.getByRole('button', { name: '待回访', pressed: true }).waitFor();
  await button(page, '拨打电话').first().click();
  await press(page, '立即拨打');
  await page.getByText(/^虚拟号码/).waitFor();
  await press(page, '取消');

  await button(page, '备注').first().click();
  await page.getByRole('textbox', { name: '备注' }).fill('周六下午两点到店');
  await press(page, '保存');
  await page.getByText('周六下午两点到店').waitFor();
  await button(page, '标记回访').first().click();
  await press(page, '确认');
  await page.getByText('已回访').waitFor();

  await press(page, '返回');
  await press(page, '预约回访');
  await page.getByText('周六下午两点到店').waitFor();
  await press(page, '待回访');
  await expect.poll(() => page.getByText('周六下午两点到店').count()).toBe(0);
  // Another open appointment must remain, which shows that the filtered list is not simply empty.
  await button(page, '标记回访').first().waitFor();
});
