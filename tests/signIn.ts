import type { Page } from 'playwright-core';
import { openPages } from './page.ts';

export const PASSWORD = 'selvo123';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/** Presses a button once it takes presses; trying before would scroll the page. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true, disabled: false }).click();
/** Opens a tab. What stood there before is gone then. */
export async function chooseTab(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name }).click();
  await page.getByRole('tab', { name, selected: true }).waitFor();
}
export const home = (page: Page) => page.getByRole('tab', { name: '首页' });
export const login = (page: Page) => page.getByRole('heading', { name: '登录 Selvo' });

/** As `openPages`, in Chinese. `openLogin` opens the application on a device that nobody has used yet, and agrees. */
export function signInPages(args?: string[], deployment?: string) {
  const openPage = openPages(args, deployment);
  const open = (query = '', permissions?: string[]) => openPage(`?language=zh_CN${query}`, permissions);
  return {
    open,
    async openLogin(query?: string): Promise<Page> {
      const page = await open(query);
      await press(page, '同意');
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      return page;
    },
  };
}

/** Signs in with the keyboard alone. */
export async function signIn(page: Page, account: string, password = PASSWORD): Promise<void> {
  await page.getByRole('textbox', { name: '请输入手机号或账号' }).fill(account);
  await page.keyboard.press('Enter');
  await page.locator('input[type=password]:focus').fill(password);
  await page.keyboard.press('Enter');
}
