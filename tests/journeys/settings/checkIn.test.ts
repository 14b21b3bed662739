/*
 * Takes a promoter from the first login to the check-in of the day and on to the notes of a
 * version. The identity page runs in an inner page, which is why its steps use inPage, while the
 * rest belongs to the application itself.
 */
import { it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a promoter shows who they are before they may sell, checks in for the day, and reads what is new', async () => {
  const page = await openLogin();
  const context = page.context();
  // Permission and position are set before signing in, so no question about them can interrupt the
  // check-in.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ longitude: 120.2, latitude: 30.2 });
  await signIn(page, 'promoter');
  const digits = inPage(page).getByRole('textbox');
  await digits.fill('1234');
  await pressInPage(page, '确认身份');
  await inPage(page).getByText('手机号不一致，请重新输入').waitFor();
  await digits.fill('0000');
  await pressInPage(page, '确认身份');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '签到');
  await page.getByText(/^签到时间：\d\d:\d\d:\d\d$/).waitFor();

  // The server knows it too.
  await page.reload();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('已签到').waitFor();

  await press(page, /^版本记录/);
  await press(page, /^3\.15\.0/);
  // The canvas inside the image shows that the first page of the document has been set up for
  // drawing.
  await page
    .getByRole('img', { name: /^第 1 页/ })
    .locator('canvas')
    .waitFor();
  await press(page, '返回');
  await page.getByText('3.14.0', { exact: true }).waitFor();
});
