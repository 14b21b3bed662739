/*
 * Plays the sale of a warranty from the partner's page to the cashier, with requests handed
 * straight to the gateway. It depends on the order of its steps: the offer link comes out of the
 * first page, the sold order must exist before the cashier can be paid, and the cashier's key
 * comes out of the cashier page.
 */
import { beforeAll, expect, it } from 'vitest';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { encryptByDES } from '#/features/order/partner/des';
import { EXTENDED_WARRANTY_DES_KEY, EXTENDED_WARRANTY_PAGE_URL } from '#/shell/config';
import { createGateway, type Gateway } from '../core/gateway';
import { allOrders, orderById } from '../order/data/orders';
import { offersOf } from '../order/data/warrantySales';
import { goodsBySku } from '../product/data/goods';
import { issueJumpToken, JUMP_ADDRESS } from './visitors';

let gateway: Gateway;
beforeAll(() => {
  gateway = createGateway();
});

const open = async (address: string) => (await gateway(new Request(`http://localhost${address}`))).text();
/**
 * The target has a query of its own, so it is encoded whole; otherwise its parameters would be
 * read as those of the jump address.
 */
const openAs = (pin: string, to: string) =>
  open(`${JUMP_ADDRESS}?wjmpkey=${issueJumpToken(pin)}&to=${encodeURIComponent(to)}`);
const hidden = (text: string) => encryptByDES(text, EXTENDED_WARRANTY_DES_KEY);

/** An order with goods that a warranty fits. */
function soldGoods() {
  // Looks for a paid order without a `kind`, as a sold warranty has one, whose first line has
  // goods with offers of type YB.
  for (const order of allOrders()) {
    const goods = order.payTime && !order.kind ? goodsBySku(order.lines[0]?.skuId) : undefined;
    if (goods && offersOf(goods, 'YB').length) return { order, goods };
  }
  throw new Error('nothing to protect');
}

it('sells a warranty once, to the customer of the order, and takes the money for it', async () => {
  const { order, goods } = soldGoods();
  const people = `guidePin=${hidden('lin_xia')}&guideName=${hidden('林夏')}&userPin=${hidden(order.userPin)}`;
  const address = `${EXTENDED_WARRANTY_PAGE_URL.prd}?mainSkuId=${goods.skuId}&orderId=${order.id}&typeId=YB&${people}`;
  // The address names lin_xia as the guide, so another member of staff is refused, and so is a
  // request without any token.
  expect(await openAs('chen_mo', address)).not.toContain('warrantyOrder');
  expect(await open(address)).not.toContain('warrantyOrder');

  const page = await openAs('lin_xia', address);
  expect(page).toContain('林夏');
  const [offer = ''] = /\/gateway\/pages\/warrantyOrder\?p=[\w-]+/.exec(page) ?? [];
  const before = allOrders().length;
  // Opened one after the other on purpose: the second request carries the same sealed sale and
  // must find the first one's order instead of adding another.
  const [sold, again] = [await open(offer), await open(offer)];
  expect(again).toBe(sold);
  // The newest order is expected at the front of the list.
  const [warranty] = allOrders();
  expect(allOrders()).toHaveLength(before + 1);
  expect(warranty).toMatchObject({ kind: 'warranty', userPin: order.userPin, protects: { orderId: order.id } });

  const cashier = await openAs('lin_xia', '/gateway/pages/quorla-m/cashier');
  const [, key = ''] = /data-cashier="([\w-]+)"/.exec(cashier) ?? [];
  const sale = encodeURIComponent(JSON.stringify({ orderNo: warranty?.id, way: 'cash' }));
  // A wrong key must leave the order unpaid, so this has to run before the payment with the real
  // key.
  await open(`/gateway/pages/cashierPaid?cashier=guessed&sale=${sale}`);
  expect(orderById(warranty?.id)?.state).toBe(STATE.PENDING_PAYMENT);
  await open(`/gateway/pages/cashierPaid?cashier=${key}&sale=${sale}`);
  expect(orderById(warranty?.id)?.payTime).toBeDefined();
});
