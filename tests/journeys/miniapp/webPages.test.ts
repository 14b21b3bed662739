/*
 * Checks what embedded pages get from the host: the login, scanning, sharing, choosing photos, and
 * closing while a question is still open. A small local server plays a page of somebody else, and
 * the first test sends the frame there to see that the login stays out of its reach. The server
 * must listen before the tests run and is closed after them, while each test signs in on a page of
 * its own.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** A page of somebody else, which asks for the login in every way it knows. */
const foreign = `<h1>foreign</h1><script>
  const got = (data) => document.body.append(JSON.stringify(data));
  const text = JSON.stringify({ functionId: 'getLoginInfo', callbackId: 'got' });
  addEventListener('message', ({ data }) => data.theme || got(data));
  for (const message of [text, { text }, { key: window.name }])
    parent.postMessage(message, '*', [new MessageChannel().port2]);
</script>`;
let server: Server;
beforeAll(async () => {
  // The request is ignored, so whatever path is asked for gets the same page. setHeader returns
  // the response, which lets end follow in one chain.
  server = createServer((_, answer) => answer.setHeader('content-type', 'text/html').end(foreign));
  // Port 0 lets the system pick a free port. Waiting for the callback makes sure that the port is
  // known when a test asks for it.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
});
afterAll(() => void server.close());

it('a page behind a menu knows the login, and a foreign page that it leads to does not', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await press(page, '门店助手');
  const shown = inPage(page);
  const find = shown.getByRole('button', { name: '查服务单' });

  await shown.getByRole('link', { name: '价格保护' }).click();
  await shown.getByRole('heading', { name: '价格保护' }).waitFor();
  await page.keyboard.press('Escape');
  await find.waitFor();

  // For a server on a TCP port address() gives an object, not the string of a pipe or the null of
  // a server that does not listen, hence the cast.
  const { port } = server.address() as AddressInfo;
  // This runs inside the frame, so the frame moves to the foreign page while the host page stays.
  await shown.locator('body').evaluate((_, to) => location.assign(to), `http://127.0.0.1:${port}/`);
  await shown.getByRole('heading', { name: 'foreign' }).waitFor();
  // There is no event for an answer that does not come, so a fixed time is left for one. The
  // foreign page adds to its body the messages it hears, except those with a theme, so the bare
  // heading means that none came.
  await page.waitForTimeout(500);
  expect(await shown.locator('body').innerText()).toBe('foreign');
  await page.keyboard.press('Escape');

  await find.click();
  await press(page, '我知道了');
  await agree(page, '苏晚');
  await shown.getByRole('button', { name: '联系顾客' }).first().waitFor();
  await shown.getByRole('button', { name: '←' }).click();
  await find.waitFor();
  // The first back returned to the page's own start; this second one closes the frame.
  await shown.getByRole('button', { name: '←' }).click();
  await page.locator('iframe').waitFor({ state: 'detached' });
});

it('a page scans and shares, one press after the other, and another takes photos', async () => {
  const page = await openLogin('&installed=wechat');
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await press(page, '门店助手');
  const shown = inPage(page);

  // Two quick presses, yet the journey answers only one scan afterwards.
  await shown.getByRole('button', { name: '扫码查价' }).dblclick();
  await press(page, '给相机看');
  await page.getByRole('dialog', { name: '给相机看' }).getByRole('button', { name: '云朔云汐' }).last().click();
  await shown.getByText(/^云朔云汐.*¥\d+$/).click();

  await shown.getByRole('button', { name: '发给微信好友' }).click();
  await page.getByRole('dialog', { name: '微信' }).getByText('旧机免费搬走').waitFor();
  await press(page, '发送');
  await shown.getByText('成功').waitFor();

  // The page closes while the customer is asked: it is gone once they have answered.
  await shown.getByRole('button', { name: '查服务单' }).click();
  // The question must be open before the page closes, or the case of a late answer would not be
  // met.
  await button(page, '我知道了').waitFor();
  // dispatchEvent fires the click without checking whether something covers the element, as the
  // open question may do. An ordinary click would wait for it to be uncovered.
  await shown.locator('.back').dispatchEvent('click');
  await press(page, '我知道了');
  await agree(page, '苏晚');
  await page.locator('iframe').waitFor({ state: 'detached' });

  await press(page, '前置品类');
  // The listener is set before the click and awaited after it, since an event that fires earlier
  // would be missed.
  const asked = page.waitForEvent('filechooser');
  await shown.getByRole('button', { name: '打开户型图' }).click();
  // A screenshot serves as a real PNG, so no file on disk is needed. It is sent twice so that
  // there is a second picture to look at.
  const photo = { name: 'photo.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await asked).setFiles([photo, photo]);
  const second = shown.getByRole('img', { name: '2' });
  // naturalWidth stays 0 until a picture has loaded, so an image element with a broken source does
  // not pass.
  await expect.poll(() => second.evaluate((picture: HTMLImageElement) => picture.naturalWidth)).toBeGreaterThan(0);
});

it('a product tells its parameters, and a service explains itself', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '商品销售');
  await page.getByRole('searchbox').fill('100200003');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByText('参数', { exact: true }).click();
  await page.getByRole('tab', { name: '规格参数' }).click();
  // nth counts from 0: the parameters are in the second iframe of the page.
  await page.frameLocator('iframe').nth(1).getByText('沁岚').first().waitFor();
  await press(page, '返回');
  await page.getByText('价格保护').first().click();
  await page.getByText('三十天内降价，退还差价。').click();
  await inPage(page).getByText('怎么申请').waitFor();
});
