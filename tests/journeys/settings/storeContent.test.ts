/*
 * Lets a large screen download one kind of store content and remove it again, moving between the
 * inner page with the products and the settings around it. The notice that asks for action has to
 * be gone at the end.
 */
import { expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a large screen gets its location permitted, downloads the content of its store and removes it again', async () => {
  const page = await open('&client=LARGE_SCREEN');
  await page.setViewportSize({ width: 1180, height: 820 });
  await press(page, '前往设置');
  await press(page, '允许定位');
  const shown = inPage(page);
  await shown.getByRole('button', { name: '厨房' }).click();
  await shown.getByRole('button', { name: /冰箱/ }).waitFor();
  await shown.getByRole('button', { name: '我的' }).click();
  await press(page, '去处理');

  const kind = (name: string) => page.getByRole('checkbox', { name });
  await kind('搭配内容').click();
  await press(page, '手动缓存');
  await page.getByText('缓存成功').waitFor();
  await page.getByRole('tab', { name: '清除缓存' }).click();
  // Once the kind that was not downloaded has left the list, the new tab is showing and its size
  // can be read.
  await kind('商品 2D 素材').waitFor({ state: 'detached' });
  // Name and size may stand on separate lines, so any white space may lie between them.
  expect(await kind('搭配内容').innerText()).toMatch(/^搭配内容\s*4\.45MB$/);

  await kind('全选').click();
  await press(page, '清除所选');
  await press(page, '确认');
  await page.getByText('已清除缓存').waitFor();
  await kind('搭配内容').waitFor({ state: 'detached' });
  await press(page, '返回');
  await press(page, '返回体验');
  await shown.getByRole('button', { name: /冰箱/ }).waitFor();
  await expect.poll(() => button(page, '去处理').count()).toBe(0);
});
