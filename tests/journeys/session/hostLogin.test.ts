/*
 * Tests the played login module of the host, first by calling its methods directly and then
 * through links that the application opens after signing in. The direct calls run inside the page,
 * as the module exists only there. What a person would do in between, such as reading an SMS,
 * scanning or cancelling, is done with the buttons that the page shows for it.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { staff } from '../../../gateway/session/data/staff.ts';
import { openPages } from '../../page.ts';
import { home } from '../../signIn.ts';

const openPage = openPages();
const [member] = staff;
// An empty list would make member undefined. Stopping here gives a clear message and spares the
// tests below a check of their own.
if (!member) throw new Error('The demo data has no staff.');

async function open(query = ''): Promise<Page> {
  const page = await openPage(`?language=zh_CN${query}`);
  // The calls below reach into this object, so no page is handed out before it exists.
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  return page;
}

/**
 * One shape serves several methods, and which fields are filled depends on the call. After an
 * exit, for example, getVexaLoginInfo answers with empty data.
 */
interface Answer {
  code: number;
  data: { pin?: string; replyCode?: string; qrCodeKey: string; qrCodeBase64: string };
}

/** Calls the played login SDK, as the application does. */
const call = (page: Page, method: string, ...args: unknown[]): Promise<Answer> =>
  page.evaluate(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of all host modules
    ([name, values]) => (globalThis as any).selvoHost.KivVexaLoginModule[name](...values),
    [method, args] as const,
  );

it('fills in the code that arrives by SMS, and keeps the login where no script finds it', async () => {
  const page = await open();
  const { phone, pin } = member;
  // Gives the code a field to go to, marked as one for a one-time code. Its label lets the test
  // find it again.
  await page.evaluate(() => {
    document.body.insertAdjacentHTML('beforeend', '<input autocomplete="one-time-code" aria-label="code">');
  });
  await call(page, 'getVexaMsgCode', { phone, type: 'MESSAGE_CODE', countryCode: '86' });
  const message = page.getByRole('alert', { name: '短信' });
  const text = await message.textContent();
  await message.getByRole('button', { name: '填入' }).click();
  const code = await page.getByRole('textbox', { name: 'code' }).inputValue();
  // The code is taken from the field and then looked for in the message, so the test needs no
  // fixed code.
  expect(text).toContain(`验证码 ${code}，`);
  expect(await message.count()).toBe(0);

  await call(page, 'vexaLogin', { type: 'MESSAGE_CODE', phone, code, countryCode: '86' });
  // Once the page loads again the application signs in with it, and keeps whose shop it is.
  expect(await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]))).not.toContain(pin);
  await page.reload();
  // The reload has thrown away the object in the page, so it has to appear anew before the next
  // call.
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  const { data } = await call(page, 'getVexaLoginInfo');
  expect(data).toEqual({ pin, a2: expect.any(String) });
  await call(page, 'exitVexaLogin');
  expect((await call(page, 'getVexaLoginInfo')).data).toEqual({});
});

it('signs in with a code that a phone scans', async () => {
  const page = await open('&client=PDA');
  const { data } = await call(page, 'reqQrCodePicture', 238, 6);
  expect(data.qrCodeBase64).toMatch(/^\/9j\//);
  // Asks again with the same key at each stage: -2 before the scan, reply 0x39 once scanned but
  // not confirmed, and code 0 with the pin after a person is chosen. A key that was not handed out
  // gets 0x37.
  const check = () => call(page, 'verifyQrCode', data.qrCodeKey, 6);
  expect((await check()).code).toBe(-2);
  await page.getByRole('button', { name: '扫描' }).click();
  expect((await check()).data.replyCode).toBe('0x39');
  await page.getByRole('dialog').getByRole('button', { name: member.name }).click();
  await expect.poll(check).toMatchObject({ code: 0, data: { pin: member.pin } });
  expect((await call(page, 'verifyQrCode', 'another', 6)).data.replyCode).toBe('0x37');
});

it('ends as the shopping app says', async () => {
  const page = await open();
  // Not awaited yet, because the answer comes only once the dialog has been dealt with. Awaiting
  // it here would block the press that ends it.
  const login = call(page, 'loginWithVexaApp', 'kivselvo');
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click();
  expect((await login).code).toBe(-1405);
});

/**
 * Encoded twice, as the target is a parameter of an address that is itself a parameter. A
 * quotation mark becomes %22 inside and %2522 outside, so each reader can undo one layer.
 */
const link = (target: object) =>
  encodeURIComponent(`kivselvo://business/jump?params=${encodeURIComponent(JSON.stringify(target))}`);

it('signs in and follows a link to the page of a menu', async () => {
  const page = await open(`&as=guide&open=${link({ pageRoute: 'OrderList', menuRouter: 'OrderList' })}`);
  await page.getByRole('tab', { name: '报价单', selected: true }).waitFor();
});

// The first target names a menu that the guide may open but a different page, so the menu alone
// must not be enough. After either refusal the home still appears.
it.each([
  [
    'another page in the name of a menu',
    { pageRoute: 'Internationalization', menuRouter: 'OrderList' },
    '此链接无法在这里打开',
  ],
  ['a mini-app without a menu', { miniAppCode: 'other' }, '账号未开通此功能'],
])('signs in and refuses a link to %s', async (_, target, refusal) => {
  const page = await open(`&as=guide&open=${link(target)}`);
  await page.getByText(refusal).waitFor();
  await home(page).waitFor();
});
