/*
 * Signs in with several accounts and in several ways. For the accounts it also changes the
 * language, reloads and signs out. After signing out it searches the cookies, the storage and the
 * memory of the page for what belonged to the login. The tickets to search for have to be caught
 * from a request while the login still holds.
 */
import type { Page, Request } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { staff } from '../../../gateway/session/data/staff.ts';
import { button, home, PASSWORD, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** All texts that the page still has in its memory, reachable by a name or not. */
async function memoryOf(page: Page): Promise<string> {
  const devtools = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  // Listens before the snapshot is asked for, since its pieces arrive while the command runs. They
  // are joined before the search because a text may be split between two pieces.
  devtools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  return chunks.join('');
}

/** The tickets that go with a call of someone who has signed in. */
async function ticketsOfNextCall(page: Page): Promise<string[]> {
  const cookies = (request: Request) => request.headers()['x-host-cookie'] ?? '';
  // Skips calls made before the login is complete: the header must hold both values, wskey before
  // token.
  const call = await page.waitForRequest((request) => /wskey=.+token=/.test(cookies(request)));
  // A header with "wskey=a1; token=b2" gives ["a1", "b2"].
  return Array.from(cookies(call).matchAll(/(?:wskey|token)=([^;]+)/g), ([, ticket = '']) => ticket);
}

async function logOut(page: Page, account: string, tickets: string[]): Promise<void> {
  // With fewer tickets the search below would find nothing and still pass.
  expect(tickets).toHaveLength(2);
  await page.getByRole('tab', { name: 'Me', exact: true }).click();
  await press(page, 'Settings');
  await press(page, 'Switch account');
  await page.getByRole('heading', { name: 'Sign in to Selvo' }).waitFor();

  const { pin = '', phone = '', name = '' } = staff.find((member) => member.account === account) ?? {};
  // The login form can appear while cookies are still being removed, so this polls until none is
  // left.
  await expect.poll(async () => (await page.context().cookies()).map((cookie) => cookie.name)).toEqual([]);
  const stored = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  const memory = await memoryOf(page);
  // These must be gone from memory as well. The pin and the name are looked for in the storage
  // only.
  const secrets = [phone, PASSWORD, ...tickets];
  expect([pin, name, ...secrets].filter((text) => stored.includes(text))).toEqual([]);
  expect(secrets.filter((text) => memory.includes(text))).toEqual([]);
  // Signing out keeps the language. This also shows that the storage was really read and was not
  // simply empty.
  expect(stored).toContain('"language":"en_US"');
}

/**
 * The menus by which the accounts differ. The test filters this list, so the expected menus must
 * be written in the same order, and a menu that should not be there fails it too.
 */
const tellingMenus = ['卡券核销', '审批', '经营看板'];

describe('a working day', () => {
  it.each([
    { account: 'guide', menus: ['卡券核销'] },
    { account: 'manager', menus: tellingMenus },
    { account: 'multi', menus: ['审批', '经营看板'], choices: ['Vexa Quorla 电器', /^门店销售/], store: '文新路店' },
  ])('of $account', async ({ account, menus, choices = [], store }) => {
    const page = await openLogin();
    await signIn(page, account);
    // Accounts without choices skip this. The account multi picks two entries one after the other
    // before its home appears.
    for (const name of choices) await page.getByRole('radio', { name }).click();
    await home(page).waitFor();
    await button(page, '订单管理').first().waitFor();
    const buttons = await page.getByRole('button').allInnerTexts();
    expect(tellingMenus.filter((name) => buttons.includes(name))).toEqual(menus);

    if (store) {
      await press(page, /滨江路店/);
      await page.getByRole('radio', { name: store }).click();
      await button(page, new RegExp(store)).waitFor();
    } else await page.getByRole('heading', { name: '滨江路店' }).waitFor();

    await page.getByRole('tab', { name: '我的' }).click();
    await press(page, '地区与语言');
    await press(page, /^语言/);
    await page.getByRole('radio', { name: 'English' }).click();
    await press(page, '确定');
    await page.getByRole('heading', { name: 'Region and language' }).waitFor();

    // Left without await, so that it already listens when the reload sends its calls. The result
    // is collected at the sign-out.
    const tickets = ticketsOfNextCall(page);
    await page.reload();
    await page.getByRole('tab', { name: 'Home', exact: true }).waitFor();
    await page.getByText(store ?? '滨江路店').waitFor();
    await logOut(page, account, await tickets);
  });
});

describe('other ways to sign in', () => {
  it.each([
    { phone: '13800000002', query: '' },
    { phone: '13800000005', query: '&login=expired', refusal: '验证码已过期，请重新获取' },
  ])('by SMS code from $phone', async ({ phone, query, refusal }) => {
    const page = await openLogin(query);
    await press(page, '手机号登录');
    await page.getByRole('textbox', { name: '请输入手机号' }).fill(phone);
    await press(page, '获取验证码');
    await press(page, '填入');
    await press(page, '登录');
    // A row without a refusal has to reach the home. With the expired code the message is awaited
    // instead.
    await (refusal ? page.getByText(refusal) : home(page)).waitFor();
  });

  it('by the shopping app', async () => {
    const page = await openLogin();
    await press(page, '授权登录');
    await press(page, '登录');
    await press(page, /^周远/);
    await home(page).waitFor();
  });

  it('by a code that a terminal shows', async () => {
    const page = await openLogin('&client=PDA');
    await press(page, '授权登录');
    await press(page, '登录');
    await page.getByRole('img', { name: '登录二维码' }).waitFor();
    await press(page, '扫描');
    await press(page, /^林夏/);
    await home(page).waitFor();
  });
});
