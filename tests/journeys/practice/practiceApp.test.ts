/*
 * Plays through the practice mini-app with a camera and microphone that are played to the browser.
 * The tests press inside the mini-app through app and on the surrounding page through page, since
 * screen recording and the Escape key belong to the latter. They cover a failed upload that is
 * sent again, the question asked before a talk is left, and screen recordings handed in either on
 * the page or back in the mini-app.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { answerAloud, openPracticeApp } from '../../practiceSteps.ts';
import { press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);
const devices = ['camera', 'microphone'];

/**
 * Expects the page to offer 开始录屏 already, and leaves it just after the recording has stopped. The
 * clock must have moved past 00:00 first, so that 00:01 lets the test go on and the video isn't
 * empty.
 */
async function recordScreen(page: Page): Promise<void> {
  await press(page, '开始录屏');
  await page.getByText(/^(?!00:00)\d\d:\d\d$/).waitFor();
  await press(page, '结束录屏');
}

it("a talk on the mini-app's own page ends by itself, and its video is sent again after a failure", async () => {
  const page = await open('&as=guide&fail=500:upload', devices);
  let app = await openPracticeApp(page);
  await app.getByRole('button', { name: /^推荐空调并约好安装/ }).click();
  await app.getByRole('button', { name: '快速对练' }).click();
  await answerAloud(page, app, ['客厅二十平选 3 匹', '下周二上门安装', '安装免费，材料另算']);
  await app.getByText('上传失败').waitFor();

  // The same address without the failure is loaded, so the talk has to survive a full page load to
  // be sent again. The colon may stand in the address as it is or as %3A.
  await page.goto(page.url().replace(/500(:|%3A)upload/, ''));
  // The load has thrown the earlier frame away, so the mini-app is opened anew.
  app = await openPracticeApp(page);
  await app.getByRole('button', { name: '重试' }).click();
  await app.getByText('已上传').waitFor();
  expect(await app.getByText('上传失败').count()).toBe(0);
});

it('going back from a talk asks first, since its recording would be lost', async () => {
  const page = await open('&as=guide', devices);
  const app = await openPracticeApp(page);
  await app.getByRole('button', { name: /^推荐空调并约好安装/ }).click();
  await app.getByRole('button', { name: '快速对练' }).click();
  const finish = app.getByRole('button', { name: '结束并提交' });
  const question = app.getByRole('dialog', { name: '退出演练？' });
  await finish.waitFor();
  const backKey = () => page.keyboard.press('Escape');
  // Both ways back, the button on the page and the Escape key, must ask the same question, and
  // cancelling must lead back to the talk each time.
  for (const goBack of [() => app.getByRole('button', { name: '返回' }).click(), backKey]) {
    await goBack();
    await question.getByRole('button', { name: '取消' }).click();
    await question.waitFor({ state: 'detached' });
  }
  expect(await finish.isVisible()).toBe(true);
  await backKey();
  await question.waitFor();
  // With the question open, Escape closes the question and doesn't leave the talk. That is why
  // another press is needed below to ask again.
  await backKey();
  await question.waitFor({ state: 'detached' });
  await backKey();
  await question.getByRole('button', { name: '退出' }).click();
  await app.getByRole('button', { name: '快速对练' }).waitFor();
});

it('an item of a test is recorded on the screen, and the list of tests shows it handed in', async () => {
  const page = await open('&as=guide', devices);
  const app = await openPracticeApp(page);
  await app.getByRole('button', { name: '考核' }).click();
  // The s flag lets the pattern run across line breaks between the title and 未作答. The locator is
  // looked up again at each use, so it stops matching once the item has been answered.
  const item = app.getByRole('button', { name: /^在 Selvo 中查找商品并分享.*未作答/s });
  await item.click();
  await press(page, '去录屏');
  await recordScreen(page);
  await press(page, '提交录屏');
  await app.getByText('新人上岗考核').waitFor();
  // A count doesn't wait. The test's title has been awaited above, or zero could simply mean that
  // the list wasn't drawn yet.
  expect(await item.count()).toBe(0);
});

it('a recording that the mini-app has asked for comes back to it, and is handed in there', async () => {
  const page = await open('&as=guide', devices);
  const app = await openPracticeApp(page);
  await app.getByRole('button', { name: /^在 Selvo 中查找商品并分享/ }).click();
  await app.getByRole('button', { name: '快速录屏' }).click();
  await recordScreen(page);
  await app.getByRole('heading', { name: '查看录屏' }).waitFor();
  await page.locator('video').waitFor();
  await app.getByRole('button', { name: '提交演练' }).click();
  // Other practices may have arrived before.
  const row = app.locator('div', { hasText: /^在 Selvo 中查找商品并分享[^上]*已上传$/ });
  // The pattern allows no 上 between the title and the closing 已上传, so a block that spans several
  // uploaded rows doesn't match in place of this one.
  await row.first().waitFor();
  expect(await page.locator('video').count()).toBe(0);
});
