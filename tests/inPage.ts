import type { Page } from 'playwright-core';

/** The web page or mini-app that is open. */
export const inPage = (page: Page) => page.frameLocator('iframe').last();
export const pressInPage = (page: Page, name: string | RegExp) => inPage(page).getByRole('button', { name }).click();
