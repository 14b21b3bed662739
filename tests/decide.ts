import type { Page } from 'playwright-core';
import { button, press } from './signIn.ts';

/** Decides on the newest approval of a kind, and waits for what then stands in its history. */
export async function decide(
  page: Page,
  kind: RegExp,
  verdict: '同意' | '驳回',
  remark: string,
  prepare?: () => Promise<void>,
): Promise<void> {
  await button(page, '审批').first().click();
  await page.getByRole('tab', { name: '待审批' }).waitFor();
  await button(page, kind).first().click();
  await prepare?.();
  await press(page, verdict);
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill(remark);
  await dialog.getByRole('button', { name: verdict }).click();
  await page.getByText(`店长已${verdict}`).waitFor();
  await page.getByText(remark).first().waitFor();
}
