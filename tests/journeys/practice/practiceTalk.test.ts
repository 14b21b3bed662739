/*
 * Takes one sales talk from the mini-app's list to its uploaded video. The talk is started in app,
 * but the customer is chosen, the camera runs and the result is handed in on the surrounding page,
 * after which app shows the finished practice.
 */
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { answerAloud, openPracticeApp } from '../../practiceSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);

it('a sales talk is practised before the camera, handed in, and its video arrives', async () => {
  const page = await open('&as=guide', ['camera', 'microphone']);
  const app = await openPracticeApp(page);
  await app.getByText('为三口之家挑选冰箱').click();
  await app.getByRole('button', { name: '开始演练' }).click();

  await page.getByRole('radio', { name: /赶时间的陈先生/ }).click();
  await press(page, '下一步');
  await press(page, '开始演练');
  await press(page, '开始录像');
  // The page is passed twice because this talk runs on the page itself; a talk inside the mini-app
  // passes its frame second.
  await answerAloud(page, page, ['三口人选 400 升左右的容量', '一级能效，一天不到一度电', '会员还能再减 200 元']);
  await page.getByText('结束原因：顾客的问题都得到了答复').waitFor();
  await press(page, '我知道了');
  await page.getByText('讲得很清楚，那就定这一款吧，谢谢！').waitFor();
  await press(page, '提交演练');
  await page.getByText('提交成功').waitFor();

  await app.getByText('我的演练').waitFor();
  await app.getByText('已上传').waitFor();
  // The upload shown above means the hand-in is over, so no button to submit may be left on the
  // page.
  expect(await button(page, '提交演练').count()).toBe(0);
});
