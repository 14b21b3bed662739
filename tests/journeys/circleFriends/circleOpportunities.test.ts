/*
 * Calls a customer whom a circle friend has sent, marks them as contacted, and follows the entry
 * from one tab to the other.
 */
import { expect, it } from 'vitest';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a customer sent by a circle friend is called, and then stands among those who were', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await button(page, '圈友管理').first().click();
  const first = page.getByRole('listitem').filter({ hasText: '裴*' }).first();
  const activity = await first.getByText(/.预存/).innerText();
  // The masked name alone may fit several customers, so the activity's text narrows it down.
  // Unlike `first`, which moves on to the next match, this locator drops to 0 once the entry has
  // left.
  const opportunity = page.getByRole('listitem').filter({ hasText: '裴*' }).filter({ hasText: activity });
  await first.getByRole('button', { name: '拨打电话' }).click();
  await press(page, '立即拨打');
  await page.getByText(/^虚拟号码/).waitFor();
  await press(page, '取消');

  await first.getByRole('button', { name: '已联系' }).click();
  await press(page, '确认');
  await expect.poll(() => opportunity.count()).toBe(0);
  await chooseTab(page, '已联系');
  await press(page, '未消费');
  await opportunity.filter({ hasText: '未消费' }).first().waitFor();
});
