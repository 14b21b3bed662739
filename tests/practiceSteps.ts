import type { FrameLocator, Page } from 'playwright-core';
import { inPage } from './inPage.ts';
import { button, press } from './signIn.ts';

/** Opens the practice's mini-app from the menus. */
export async function openPracticeApp(page: Page): Promise<FrameLocator> {
  await button(page, '更多').first().click();
  await press(page, 'AI 演练');
  return inPage(page);
}

/** Answers the AI each time it listens. What one says is typed. `talk` is the page that tells so. */
export async function answerAloud(page: Page, talk: Page | FrameLocator, answers: readonly string[]): Promise<void> {
  const listening = talk.getByText('正在听，请说话');
  for (const answer of answers) {
    await listening.waitFor();
    const field = page.getByRole('textbox', { name: /说/ });
    await field.fill(answer);
    await field.press('Enter');
    // The next answer would not be heard before.
    await listening.waitFor({ state: 'hidden' });
  }
}
