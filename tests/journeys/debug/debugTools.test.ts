/*
 * Uses the debug tools of a build opened with the test deployment's settings. One home page call
 * is made to fail with 500, so that the tools have a failed request to show and copy. A lane is
 * then chosen, and the headers of later requests tell whether it is applied, both at once and
 * after a reload.
 */
import { expect, it } from 'vitest';
import { button, home, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(undefined, 'deployments/test.ts');

it('finds a failed call in a test build, copies it, and sends the next ones to a lane', async () => {
  const page = await open('&as=guide&fail=500:app.homepage.queryArticleList', ['clipboard-read', 'clipboard-write']);
  await home(page).waitFor();

  // Out of the way, and back as soon as it is pressed.
  const debug = button(page, '调试');
  // Kept to show that the button really moved: without it, a button that started at 20, 20 would
  // pass as well.
  const before = await debug.boundingBox();
  await debug.hover();
  await page.mouse.down();
  await page.mouse.move(0, 0, { steps: 5 });
  await page.mouse.up();
  // The pointer is let go at 0, 0, yet the button comes to rest 20 pixels from both edges.
  await expect.poll(() => debug.boundingBox()).toMatchObject({ x: 20, y: 20 });
  expect(before).not.toMatchObject({ x: 20, y: 20 });

  await debug.click();
  await press(page, /^🌐/);
  const failed = page.getByRole('button', { name: /^GET 500/ });
  await failed.first().click();
  await press(page, '复制请求参数');
  await page.getByText('请求参数已复制').waitFor();
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  // The signature is masked in the copy, while the function's name stays readable.
  expect(JSON.parse(copied)).toMatchObject({ functionId: 'app.homepage.queryArticleList', sign: '***' });
  await press(page, '← 返回');

  await press(page, /^🌍/);
  await press(page, /feature-2/);
  await press(page, '关闭');
  // Listening starts before the press, since a request sent earlier than the wait would be missed.
  // The pver header picks out the call to look at.
  const next = page.waitForRequest((call) => 'pver' in call.headers());
  await press(page, '订单管理');
  expect((await next).headers()).toMatchObject({ swimlane: 'feature-2' });

  // It holds after a restart.
  const first = page.waitForRequest((request) => 'swimlane' in request.headers());
  await page.reload();
  expect((await first).headers()).toMatchObject({ swimlane: 'feature-2' });
});
