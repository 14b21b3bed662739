/*
 * Records an item of a test while the guide moves about the surrounding page, then checks the
 * result inside the mini-app's frame. The recording is started and stopped on the page, so it has
 * to live through a change of page and an assistant opened on top.
 */
import { it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);

it('an item of a test is recorded on the screen, handed in, and stands in the list of tests', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, 'AI 演练');
  const app = page.frameLocator('iframe');
  await app.getByRole('button', { name: '考核' }).click();
  const item = app.getByRole('button', { name: /在 Selvo 中查找商品并分享/ });
  // The filter picks the item while it is still unanswered; an answered one of the same name would
  // not match.
  await item.filter({ hasText: '未作答' }).click();
  await press(page, '去录屏');

  await press(page, '开始录屏');
  await button(page, '结束录屏').waitFor();
  // Leaving for another page in the middle shows that the recording and its clock carry on there.
  await button(page, '商品销售').first().click();
  await page.getByText('今日主推').first().waitFor();
  await page.getByText(/^(?!00:00)\d\d:\d\d$/).waitFor();
  // The button stays within reach, whatever lies over the page.
  await press(page, '智能助手');
  await press(page, '结束录屏');
  await press(page, '提交录屏');

  const paper = app.locator('section', { hasText: '新人上岗考核' });
  await paper.getByText('已上传').waitFor();
});
