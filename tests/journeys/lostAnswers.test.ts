/*
 * Sells goods while chosen calls are set to lose their answers, and expects cart and order to end
 * up as if the answers had come. The calls are named in the query of the start address, so the
 * failures are in place before the sign-in.
 */
import { expect, it } from 'vitest';
import { beginSale, checkOut, countOrders, sellTo, toPay } from '../saleSteps.ts';
import { button, press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();
const SKU = '100200001';
const FRYER = '100202926';
/**
 * The array turns into text joined by commas: two names a and b give
 * "&fail=broken:app.a,broken:app.b".
 */
const broken = (...names: string[]) => `&fail=${names.map((name) => `broken:app.${name}`)}`;

it('a cart whose changes all lose their answers is as staff have made it, and parked once', async () => {
  const page = await openLogin(broken('cart.getAddCartItem', 'cart.changeSkuNum', 'cart.addCartIntent'));
  await signIn(page, 'guide');
  await sellTo(page, '裴行', SKU);
  await press(page, /^购物车/);
  await button(page, '去结算 1').waitFor();
  await press(page, '增加数量');
  await page.getByText('¥4698.00', { exact: true }).last().waitFor();
  await press(page, '挂单');
  await page.getByRole('textbox', { name: '顾客姓名' }).fill('裴先生');
  await press(page, '确定');
  await page.getByText('已挂单').waitFor();
});

it('an order whose submission loses its answer shows among the sales', async () => {
  const page = await openLogin(`&client=PDA${broken('cart.getAddCartItem', 'order.provisional.submit')}`);
  // Set up before the sale begins and asked at the end. The lost answer must not lead to a second
  // order, so 1 is expected.
  const orders = countOrders(page);
  await signIn(page, 'guide');
  await beginSale(page, FRYER);
  await press(page, '我知道了');
  await press(page, '公共顾客');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await checkOut(page);
  await toPay(page, '349.00');
  await press(page, '提交订单');
  await page.getByText('提交成功').waitFor();
  await page.getByRole('listitem').getByText('¥349.00').first().waitFor();
  expect(await orders()).toBe(1);
});
