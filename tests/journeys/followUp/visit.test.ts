/*
 * Notes a visit to an interested prospect while the call that saves it is set to fail, and expects
 * the note to show all the same.
 */
import { it } from 'vitest';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a prospect who is interested leaves a number, and is noted though the answer gets lost', async () => {
  const page = await open('&as=guide&fail=broken:app.leads.addTrack');
  await button(page, '顾客跟进').first().click();
  await press(page, '我知道了');
  await press(page, '潜客转化');
  // Until then the list shows all kinds.
  await page.getByRole('button', { name: '潜客转化', pressed: true }).waitFor();
  const leads = page.getByRole('listitem').filter({ hasText: '潜客转化' });
  // Counting starts at 0, so this takes the second matching lead.
  await leads.nth(1).getByText('潜客转化').click();
  await button(page, '回访').first().click();

  // Submitted empty on purpose: the form must ask for the intention first.
  await press(page, '提交');
  await page.getByText('请选择顾客意向').waitFor();
  await press(page, /^顾客意向/);
  await press(page, /^有意向/);
  await page.getByRole('textbox', { name: '手机号' }).fill('13612345678');
  await press(page, '返回');
  await press(page, '取消');
  await page.getByRole('textbox', { name: '备注' }).fill('想要静音的冰箱');
  await press(page, '提交');

  await page.getByText('想要静音的冰箱').waitFor();
  // The middle four digits are hidden, so 13612345678 shows as 136****5678.
  await page.getByText('136****5678').waitFor();
});
